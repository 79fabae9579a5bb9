import { view } from '#kit';
import { RahiMn } from '#s/m/rahi/v/RahiMn';

export default view(
  RahiMn,
  (self) => (
    <node name="RahiMn">
      {[0, 1, 2, 3, 4].map((tab) => (
        <node name={`tab${tab}`} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '异兽,命牌,幻兽,孵化,图鉴' },
);
