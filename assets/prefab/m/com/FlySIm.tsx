import { view } from '#kit';
import { FlySIm } from '#s/m/com/v/FlySIm';

export default view(FlySIm, (self) => (
  <node name="FlySIm">
    <node name="item" node={self.itemNd} />
  </node>
));
