import { Btn, Card, DialogPage, Grid, Heading, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { FBP } from '#s/m/shopM/v/FBP';
import { Counter, Price } from './parts';

export default view(
  FBP,
  (self) => (
    <DialogPage size={[650, 600]} gap={10}>
      <Card deep size={[580, 144]}>
        <ItemCell ref={self.ItemIcon} side={108} x={-214} />
        <Text name="name" ref={self.ItemName} role="name" fontSize={28} align="left" x={-138} y={28} />
        <Price text="单价" icon={self.Currency} amount={self.txtPrice} anchor={[0, 0.5]} x={-138} y={-24} />
        <Row name="limit" anchor={[1, 0.5]} x={268} y={-24}>
          <Text ref={self.txtLimitBuyLabel} text="限购" />
          <Text ref={self.txtLimitBuy} role="number" fontSize={23} />
        </Row>
      </Card>
      <Counter self={self} />
      <Price name="total" text="总价" icon={self.Currency2} amount={self.txtTotalPrice} />
      <Row gap={40}>
        <Btn name="btnRecharge" node={self.btnRecharge} text="充值" tone="jade" width={200} onTap={self.recharge} />
        <Btn name="BtnBuy" node={self.BtnBuy} text="购买" width={200} onTap={self.buy} />
      </Row>
      <Heading text="获取途径" line={180} />
      <Grid name="nodeSource" node={self.nodeSource} width={560} justify="center" layout={{ spacingX: 32 }} />
    </DialogPage>
  ),
  { title: '快捷购买' },
);
