import { view } from '#kit';
import { AllGft } from '#s/m/exChag/v/AllGft';

const TABS = ['充值', '金钻', '每日礼包', '至尊礼包'];

export default view(
  AllGft,
  (self) => (
    <node name="AllGft">
      {TABS.map((_, index) => (
        <node name={`tab${index}`} node={self.tabNodes[index]} />
      ))}
    </node>
  ),
  { BtnStrs: TABS.join(',') },
);
