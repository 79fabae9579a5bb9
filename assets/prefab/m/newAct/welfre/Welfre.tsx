import { view } from '#kit';
import { Welfre } from '#s/m/newAct/welfre/v/Welfre';

const TABS = ['每日签到', '在线奖励', '等级奖励', '等级豪礼', '激活码'];

export default view(
  Welfre,
  (self) => (
    <node name="Welfre">
      {TABS.map((_, index) => (
        <node name={`tab${index}`} node={self.tabs[index]} />
      ))}
    </node>
  ),
  { BtnStrs: TABS.join(',') },
);
