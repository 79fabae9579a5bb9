import { view } from '#kit';
import { SYGuidP } from '#s/m/newAct/shenYu/v/book/SYGuidP';

export default view(
  SYGuidP,
  (self) => (
    <node name="SYGuidP">
      <node name="tab0" node={self.tabs[0]} />
    </node>
  ),
  { BtnStrs: '神域指南' },
);
