import { Plate, Text, tappable, view } from '#kit';
import { PetIf } from '#s/m/pet/v/com/PetIf';

export default view(PetIf, (self) => (
  <Plate solid name="PetIf" size={[380, 46]}>
    <sprite name="rarity" ref={self.rarity} x={-150} />
    <node name="nameBox" x={-42}>
      <Text name="name" ref={self.petName} role="name" fontSize={25} />
    </node>
    <Text name="level" ref={self.level} role="light" x={80} />
    {tappable(
      <node name="lockPet" size={[64, 56]} x={158}>
        <sprite name="lock" ref={self.lock} src="i/m/pet/img_suo2" />
      </node>,
      { onTap: self.flipLock },
    )}
  </Plate>
));
