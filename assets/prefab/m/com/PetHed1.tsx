import { view } from '#kit';
import { PetHed1 } from '#s/com/pet/v/PetHed1';
import { FACE_SIDE, Face } from './petFace';

export default view(PetHed1, (self) => (
  <node name="PetHed1" size={[FACE_SIDE, FACE_SIDE]}>
    <Face self={self} />
  </node>
));
