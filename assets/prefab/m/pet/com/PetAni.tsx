import { Plate, Text, view } from '#kit';
import { PetAni } from '#s/m/pet/v/com/PetAni';

export default view(PetAni, (self) => (
  <node name="PetAni">
    <node name="circle" node={self.node_circle} scale={1.2} />
    <sprite name="shadow" src="i/m/player/shadow_1" scale={1.2} />
    <node name="figure" node={self.pet_An} scale={1.2} />
    <sprite name="type" ref={self.Sp_TP} scale={1.3} x={-128} y={40} />
    <Plate name="post" node={self.post} solid size={[92, 36]} x={128} y={40}>
      <Text name="position" ref={self.pos} role="count" fontSize={23} />
    </Plate>
  </node>
));
