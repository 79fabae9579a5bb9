import { view } from '#kit';
import { MayAct } from '#s/m/newAct/mayAct/v/MayAct';

export default view(MayAct, (self) => (
  <node name="MayAct">
    {[0, 1, 2].map((at) => (
      <node name={`tab${at}`} node={self.tabs[at]} active={false} />
    ))}
  </node>
));
