import { art, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { SkUpHed } from '#s/com/v/SkUpHed';

export default view(SkUpHed, (self) => (
  <node name="SkUpHed" size={[120, 130]} with={[use(Tap, { handler: self.choose })]}>
    <sprite name="frame" ref={self.frame} src={art('cell-0')} size={[98, 98]} y={15} />
    <sprite name="icon" ref={self.icons} size={[80, 80]} y={15} />
    <sprite name="sel" node={self.sel} src={art('cell-chosen')} size={[98, 98]} y={15} active={false} />
    <Text name="name" ref={self.cName} role="name" fontSize={20} size={[120, 28]} y={-51} />
  </node>
));
