import { art, Badge, BIG, Btn, Card, Rich, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SgRdIt } from '#s/m/newAct/fndBao/xldx/v/SgRdIt';

const LEFT = 24 - BIG.width / 2;

export default view(SgRdIt, (self) => (
  <Card name="SgRdIt" size={[BIG.width, 150]}>
    <Rich ref={self.ContR} align="left" x={LEFT} y={50} />
    <Rich ref={self.LevR} x={220} y={50} />
    <ItemRow node={self.contNode} side={84} anchor={[0, 0.5]} x={LEFT} y={-18} />
    <Btn name="BtnGet" node={self.BtnGet} text="领取" width={150} x={220} y={-18} onTap={self.claim}>
      <Badge name="red" node={self.red} x={62} y={24} />
    </Btn>
    <sprite name="HasGet" node={self.HasGet} src={art('seal-claimed')} scale={0.8} x={220} y={-18} />
  </Card>
));
