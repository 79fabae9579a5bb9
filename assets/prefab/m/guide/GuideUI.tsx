import { view } from '#kit';
import { GuideUI } from '#s/m/guide/v/GuideUI';
import { Pointer } from './pointer';

export default view(GuideUI, (self) => (
  <node name="GuideUI">
    <Pointer self={self} />
  </node>
));
