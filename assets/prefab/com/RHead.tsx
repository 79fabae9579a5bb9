import { view } from '#kit';
import { RHead } from '#s/com/RHead';

export const HEAD_SIDE = 96;

export default view(RHead, (self) => (
  <node name="PlayerHead" size={[HEAD_SIDE, HEAD_SIDE]}>
    <sprite name="Hed" node={self.Hed} src="i/com/g/role_moren" size={[84, 84]} />
    <sprite name="HedK" node={self.HedK} src="i/m/roleHead/3112001" size={[HEAD_SIDE, HEAD_SIDE]} />
  </node>
));
