import { art, Badge, Btn, Card, DialogPage, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { VipDRw } from '#s/m/vip/v/VipDRw';

export default view(VipDRw, (self) => (
  <DialogPage name="VipDRw" size={[650, 402]}>
    <Text text="SVIP每日可领取一次，等级越高奖励越丰厚" />
    <Card deep size={[590, 168]}>
      <ItemRow node={self.prizes} side={98} gap={44} y={14} />
    </Card>
    <node name="foot" size={[590, 84]}>
      <Btn name="btnGet" node={self.btnGet} form="l" text="领取" onTap={self.claim}>
        <Badge node={self.redDot} x={104} y={28} />
      </Btn>
      <sprite name="claimed" node={self.claimed} src={art('seal-claimed')} />
    </node>
  </DialogPage>
));
