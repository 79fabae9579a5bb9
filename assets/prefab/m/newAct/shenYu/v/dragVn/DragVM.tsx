import { view } from '#kit';
import { DragVM } from '#s/m/newAct/shenYu/vein/v/DragVM';

export default view(
  DragVM,
  (self) => (
    <node name="DragVM">
      <node name="tab0" node={self.tabs[0]} />
    </node>
  ),
  { BtnStrs: '龙脉' },
);
