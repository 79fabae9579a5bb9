import { Badge, Bar, Btn, Card, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { PetChp } from '#s/m/pet/v/codex/PetChp';

export default view(PetChp, (self) => (
  <Card name="PetChp" size={[648, 124]}>
    <ItemCell ref={self.chpIco} x={-260} />
    <Text name="name" ref={self.pName} role="name" fontSize={25} align="left" x={-196} y={24} />
    <Bar ref={self.bar} size={[140, 20]} x={-126} y={-22} />
    <Text name="count" ref={self.chpNum} role="number" align="left" x={-48} y={-22} />
    <Btn name="goLink" text="前往获取" tone="paper" form="s" onTap={self.goLink} x={92} />
    <Btn name="compose" node={self.copBtn} label={{ ref: self.copText }} width={150} onTap={self.compose} x={236}>
      <Badge name="img_hongdian" x={64} y={24} />
    </Btn>
  </Card>
));
