import { view } from '#kit';
import { AllGft } from '#s/m/exChag/v/AllGft';

const TABS = ['充值', '金钻', '每日礼包', '至尊礼包'];

export default view(AllGft, () => <node name="AllGft" />, { BtnStrs: TABS.join(',') });
