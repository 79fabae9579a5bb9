import { Heading, Row, Scroll, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { PetCdI } from '#s/com/pet/v/PetCdI';

export default view(PetCdI, (self) => (
  <node name="PetCdI" size={[590, 196]}>
    <Heading label={{ ref: self.Title }} line={190} y={80} />
    <Scroll horizontal size={[590, 152]} y={-18}>
      <Row name="Pets" node={self.Pets} height={146} />
      <ItemRow node={self.items} side={98} gap={30} height={146} />
    </Scroll>
  </node>
));
