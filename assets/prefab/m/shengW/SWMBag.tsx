import { view } from '#kit';
import { SWMBag } from '#s/m/newAct/shengW/v/SWMBag';

export default view(
  SWMBag,
  (self) => (
    <node name="SWMBag">
      <node name="tab0" node={self.tabs[0]} />
      <node name="tab1" node={self.tabs[1]} />
    </node>
  ),
  { BtnStrs: '圣物,升星' },
);
