import { art, Badge, Btn, Card, DialogPage, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { HonrFL } from '#s/m/sect/honrFm/v/HonrFL';

export default view(HonrFL, (self) => (
  <DialogPage name="HonrFL" size={[650, 450]} gap={20}>
    <Card deep size={[560, 170]}>
      <ItemRow node={self.prizes} side={98} gap={24} />
    </Card>
    <Btn name="btnClaim" node={self.btnClaim} text="领取" onTap={self.claim}>
      <Badge node={self.red} x={78} y={24} />
    </Btn>
    <sprite node={self.claimed} src={art('seal-claimed')} />
  </DialogPage>
));
