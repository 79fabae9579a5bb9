import { art, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { SkExtCot } from '#s/com/v/SkExtCot';

export default view(SkExtCot, (self) => (
  <node name="SkExtCot" size={[120, 132]} with={[use(Tap, { handler: self.showItem })]}>
    <sprite name="backdrop" ref={self.backdrop} src={art('glow')} size={[124, 124]} y={15} />
    <sprite name="bord" ref={self.disc} size={[98, 98]} y={15} />
    <sprite name="icon" ref={self.icon} size={[68, 68]} y={15} />
    <Text name="count" ref={self.costNum} role="number" y={-51} />
  </node>
));
