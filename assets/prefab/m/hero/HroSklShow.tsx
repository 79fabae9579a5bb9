import { CloseHint, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { HroSklShow } from '#s/m/hero/v/bond/HroSklShow';

export default view(HroSklShow, (self) => (
  <node name="HroSklShow">
    <Veil name="Bg" opacity={235} with={[use(Tap, { handler: self.colse })]} />
    <node name="movieClip" node={self.movieClip} />
    <CloseHint y={-480} />
  </node>
));
