import { view } from '#kit';
import { ZooP } from '#s/m/sect/zoo/v/ZooP';

export default view(
  ZooP,
  (self) => (
    <node name="ZooP">
      <node name="park" node={self.tabs[0]} />
    </node>
  ),
  { BtnStrs: '灵兽园' },
);
