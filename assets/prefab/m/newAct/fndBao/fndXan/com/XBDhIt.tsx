import { Btn, Card, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { XBDhIt } from '#s/m/newAct/fndBao/v/window/XBDhIt';

export default view(XBDhIt, (self) => (
  <Card name="XBDhIt" size={[628, 112]}>
    <ItemCell ref={self.prize} side={88} x={-252} />
    <Text ref={self.itemName} role="name" align="left" x={-192} y={26} />
    <Text name="price" ref={self.price} role="number" align="left" x={-192} y={-4} />
    <Text ref={self.left} role="caption" align="left" x={-192} y={-32} />
    <Btn name="exchange" ref={self.button} form="s" text="兑换" width={130} x={228} onTap={self.exchange} />
    <sprite node={self.soldOut} src="i/m/newAct/com/sold-out" x={228} active={false} />
  </Card>
));
