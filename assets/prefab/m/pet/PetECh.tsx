import { Btn, Card, DialogPage, Heading, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { PetECh } from '#s/m/pet/equip/v/change/PetECh';
import { Facts, PieceList } from './equip/pieces';

export default view(PetECh, (self) => (
  <DialogPage name="PetECh" size={[650, 780]} gap={8}>
    <Card name="current" size={[590, 124]}>
      <ItemCell ref={self.cell} side={92} x={-234} />
      <sprite name="icon" ref={self.icon} size={[68, 68]} x={-234} opacity={150} />
      <Text name="LabelNo" ref={self.LabelNo} x={40} />
      <node name="Node" node={self.block}>
        <Facts title={self.pieceName} fight={self.fight} effect={self.effect} wearer={self.wearer} />
        <Btn name="Btn1" form="s" tone="paper" label={{ ref: self.word }} onTap={self.dropCurrent} x={208} />
      </node>
    </Card>
    <Heading text="可选装备" line={180} />
    <PieceList ref={self.list} render={self.render} empty={self.SpriteNo} height={526} />
  </DialogPage>
));
