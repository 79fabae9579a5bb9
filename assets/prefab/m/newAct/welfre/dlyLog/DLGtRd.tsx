import { art, Btn, Card, COLOR, DialogPage, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { DLGtRd } from '#s/m/newAct/welfre/v/DLGtRd';

export default view(DLGtRd, (self) => (
  <DialogPage name="DLGtRd" size={[650, 450]} gap={22}>
    <Text ref={self.descLb} role="heading" fontSize={32} />
    <Card deep size={[560, 150]}>
      <sprite src={art('rays')} color={COLOR.gold} size={[180, 180]} />
      <ItemRow node={self.itemNd} side={98} />
    </Card>
    <Btn name="get" node={self.btnGet} text="领取" form="l" onTap={self.claim} />
  </DialogPage>
));
