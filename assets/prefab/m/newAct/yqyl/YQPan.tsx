import { view } from '#kit';
import { YQPan } from '#s/m/newAct/yqyl/v/YQPan';

export default view(YQPan, (self) => (
  <node name="YQPan">
    {[0, 1, 2, 3].map((tab) => (
      <node name={`page${tab}`} node={self.tabs[tab]} />
    ))}
  </node>
));
