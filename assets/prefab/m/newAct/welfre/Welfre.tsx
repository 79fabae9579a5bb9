import { view } from '#kit';
import { Welfre } from '#s/m/newAct/welfre/v/Welfre';

const TABS = ['每日签到', '在线奖励', '等级奖励', '等级豪礼', '激活码'];

export default view(Welfre, () => <node name="Welfre" />, { BtnStrs: TABS.join(',') });
