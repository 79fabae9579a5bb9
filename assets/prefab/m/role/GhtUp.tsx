import { view } from '#kit';
import { GhtUp } from '#s/m/role/ghost/v/pages/GhtUp';

export default view(
  GhtUp,
  (self) => (
    <node name="GhtUp">
      <node name="starUp" node={self.tabNodes[0]} />
      <node name="compose" node={self.tabNodes[1]} />
    </node>
  ),
  { BtnStrs: '升星,合成' },
);
