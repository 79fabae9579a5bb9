import { view } from '#kit';
import { DragOp } from '#s/m/dragon/v/bag/DragOp';

export default view(
  DragOp,
  (self) => (
    <node name="DragOp">
      {[0, 1].map((tab) => (
        <node name={`tab${tab}`} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '龙魂背包,分解' },
);
