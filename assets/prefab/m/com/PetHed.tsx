import { art, Badge, Card, Text, view } from '#kit';
import { PetHed } from '#s/com/pet/v/PetHed';
import { FACE_SIDE, Face } from './petFace';

const Y = 14;

export default view(PetHed, (self) => (
  <node name="PetHed" size={[124, 146]}>
    <Card name="bg" node={self.bg} size={[124, 146]} active={false} />
    <Face self={self} y={Y} />
    <sprite
      name="Selbg"
      node={self.Selbg}
      src={art('cell-chosen')}
      size={[FACE_SIDE, FACE_SIDE]}
      y={Y}
      active={false}
    />
    <sprite name="fighting" node={self.nod_Z} src="i/m/temPrt/img_chuzhan" x={34} y={Y + 12} active={false} />
    <sprite name="new" node={self.nod_X} src="i/com/g/img_font_xin" x={-38} y={Y - 14} active={false} />
    <sprite name="lock" node={self.Lock} src={art('lock')} size={[20, 24]} x={-38} y={Y - 14} active={false} />
    <sprite name="SLock" ref={self.mark} y={Y} active={false} />
    <Text name="name" ref={self.Ric_N} role="name" fontSize={20} size={[120, 28]} y={-54} />
    <Text name="power" ref={self.power} role="count" fontSize={20} y={Y - 37} />
    <Badge name="RedDot" node={self.redDot} x={50} y={Y + 50} active={false} />
  </node>
));
