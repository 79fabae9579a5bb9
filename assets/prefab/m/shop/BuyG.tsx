import { Btn, Card, DialogPage, Rich, Row, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Counter, Price } from '#prefab/m/shopM/parts';
import { BuyG } from '#s/m/shop/v/BuyG';

export default view(
  BuyG,
  (self) => (
    <DialogPage size={[650, 620]} gap={14}>
      <Card deep size={[580, 250]}>
        <ItemCell ref={self.ItemIcon} side={108} x={-214} y={52} />
        <Text name="name" ref={self.ItemName} role="name" fontSize={28} align="left" x={-138} y={78} />
        <Row anchor={[0, 0.5]} x={-138} y={30} gap={14}>
          <Text name="level" ref={self.ItemLevel} role="number" />
          <Text name="LimDes" ref={self.LimDes} color="#F91802" />
        </Row>
        <Rich name="detail" ref={self.ItemDetail} align="left" width={532} anchor={[0, 1]} x={-266} y={-18} />
      </Card>
      <Counter self={self} />
      <Price name="total" text="总价" icon={self.Currency} amount={self.PriceLabel} />
      <Row name="tgCnt" node={self.tgCnt} gap={6} height={36}>
        <Text text="拥有" />
        <Text name="name" ref={self.heldName} />
        {tappable(<sprite name="icon" ref={self.heldIcon} size={[34, 34]} />, { onTap: self.buyCurrency })}
        <Text name="num" ref={self.heldNum} role="number" fontSize={23} />
      </Row>
      <Btn name="BtnBuy" node={self.BtnBuy} text="购买" form="l" onTap={self.buy} />
    </DialogPage>
  ),
  { title: '购买商品' },
);
