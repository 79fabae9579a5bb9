import { view } from '#kit';
import { RepPan } from '#s/m/sect/reputa/v/RepPan';

export default view(
  RepPan,
  (self) => (
    <node name="RepPan">
      <node name="reputation" node={self.tabs[0]} />
    </node>
  ),
  { BtnStrs: '声望' },
);
