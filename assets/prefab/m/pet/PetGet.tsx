import { CloseHint, Plate, Text, view } from '#kit';
import { Celebration } from '#prefab/m/grade/celebration';
import { PetGet } from '#s/m/pet/v/get/PetGet';
import { Dais } from './com/parts';

export default view(PetGet, (self) => (
  <Celebration name="PetGet" onTap={self.colse}>
    <sprite name="title" src="i/m/pet/img_huodelingchong" y={310} />
    <Dais y={40}>
      <node name="figure" node={self.figure} scale={1.4} />
    </Dais>
    <Plate solid size={[400, 56]} y={-90}>
      <sprite name="rarity" ref={self.rarity} scale={1.2} x={-150} />
      <node name="nameBox">
        <Text name="name" ref={self.petName} role="name" fontSize={30} />
      </node>
      <sprite name="type" ref={self.type} scale={1.2} x={150} />
    </Plate>
    <CloseHint width={280} label={{ ref: self.countdown }} y={-160} />
  </Celebration>
));
