import { view } from '#kit';
import { SYSTMain } from '#s/m/newAct/shenYu/v/altar/SYSTMain';

export default view(
  SYSTMain,
  (self) => (
    <node name="SYSTMain">
      <node name="tab0" node={self.tabs[0]} />
      <node name="tab1" node={self.tabs[1]} />
    </node>
  ),
  { BtnStrs: '神坛信息,神坛收益' },
);
