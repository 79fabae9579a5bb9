import { BIG, Btn, Card, COLOR, Rich, Row, Strip, Text, view } from '#kit';
import { discountTag } from '#prefab/com/activityLists';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { PfGfIt } from '#s/m/newAct/zroBuy/v/PfGfIt';

const EDGE = BIG.width / 2;
const BUYING = { x: EDGE - 94, y: -40 };

export default view(PfGfIt, (self) => (
  <Card name="PfGfIt" size={[BIG.width, 150]}>
    <Strip size={[BIG.width - 24, 38]} y={47} />
    <Text name="title" ref={self.title} role="name" color={COLOR.text} align="left" x={26 - EDGE} y={47} />
    <Rich name="limit" ref={self.limit} fontSize={20} align="right" x={EDGE - 26} y={47} />
    <ItemRow node={self.cells} side={82} gap={10} anchor={[0, 0.5]} x={18 - EDGE} y={-21} />
    <Row name="price" node={self.priceBox} gap={4} height={34} x={EDGE - 126} y={8}>
      <sprite ref={self.costIcon} size={[30, 30]} />
      <Text ref={self.price} role="number" fontSize={24} />
    </Row>
    <Btn name="buy" node={self.buyBtn} form="s" width={152} text="购买" {...BUYING} onTap={self.buy} />
    <sprite name="soldOut" node={self.soldOut} src="i/m/newAct/com/sold-out" x={BUYING.x} y={-18} scale={0.8} />
    <Text name="condition" ref={self.condition} fontSize={21} color={COLOR.red} size={[162, 50]} {...BUYING} />
    {discountTag(self, EDGE - 44, 9)}
  </Card>
));
