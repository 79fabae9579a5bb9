/*
 * One level's reward row. The red text, the claimed seal and the claim button share x 210, so show
 * one at a time. The item row is anchored at its left edge and grows rightwards.
 */
import { art, Badge, Btn, Card, COLOR, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SecLRI } from '#s/m/sect/zongm/v/SecLRI';

export default view(SecLRI, (self) => (
  <Card name="SecLRI" size={[584, 108]}>
    <Text ref={self.lab_Lev} role="heading" fontFamily="serif" x={-238} />
    <ItemRow node={self.n_prize} anchor={[0, 0.5]} x={-180} />
    <Text ref={self.lab_nowLev} color={COLOR.red} x={210} />
    <sprite node={self.n_YLQ} src={art('seal-claimed')} x={210} />
    <Btn name="btn_lingqu" node={self.btn_lingqu} form="s" text="领取" onTap={self.claim} x={210}>
      <Badge x={54} y={18} />
    </Btn>
  </Card>
));
