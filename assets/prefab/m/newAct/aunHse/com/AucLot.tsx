import type { Label, Sprite } from '#engine';
import type { Slot } from '#engine/markup';
import { BIG, Btn, Card, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { AucLot } from '#s/m/newAct/aunHse/v/AucLot';

function price(caption: string, icon: Slot<Sprite>, amount: Slot<Label>, y: number) {
  return (
    <Row name="price" anchor={[0, 0.5]} height={32} gap={5} x={-196} y={y}>
      <Text text={caption} role="caption" fontSize={20} />
      <sprite ref={icon} size={[30, 30]} />
      <Text ref={amount} role="number" fontSize={23} />
    </Row>
  );
}

export default view(AucLot, (self) => (
  <Card name="AucLot" size={[BIG.width - 16, 138]}>
    <ItemCell ref={self.cell} side={96} x={-258} />
    <Text name="title" ref={self.title} role="name" align="left" fontSize={24} size={[250, 32]} x={-196} y={44} />
    {price('当前价', self.icons[0], self.amounts[0], 8)}
    {price('一口价', self.icons[1], self.amounts[1], -26)}
    <Text name="bidder" ref={self.bidder} role="caption" fontSize={19} align="left" size={[160, 28]} x={-16} y={8} />
    <node name="buttons" node={self.buttons} x={236}>
      <Btn name="bid" form="s" width={132} text="竞价" y={30} onTap={self.bid} />
      <Btn name="buy" form="s" width={132} tone="jade" text="一口价" y={-30} onTap={self.buy} />
    </node>
    <sprite name="soldOut" node={self.soldOut} src="i/m/newAct/com/sold-out" x={236} scale={0.85} />
    <Text name="unsold" node={self.unsold} role="caption" fontSize={25} text="已流拍" x={236} />
  </Card>
));
