import { art, BIG, BigPage, Btn, Card, COLOR, Rich, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { DisSM } from '#s/m/newAct/gftAct/v/discount/DisSM';
import { DisSMI } from '#s/m/newAct/gftAct/v/discount/DisSMI';

const cell = view(DisSMI, (self) => (
  <Card name="DisSMI" size={[318, 196]}>
    <ItemRow node={self.BagItemPar} side={96} fits={1} x={-90} y={26} />
    <Text ref={self.ItemName} role="name" align="left" size={[176, 32]} x={-28} y={66} />
    <Text role="caption" text="原价" align="left" x={-28} y={28} />
    <sprite ref={self.Currency1} size={[26, 26]} x={30} y={28} />
    <Text ref={self.ItemPrice1} role="caption" fontSize={20} align="left" x={48} y={28} />
    <sprite src={art('white')} color={COLOR.red} size={[132, 2]} x={36} y={28} />
    <Text text="现价" fontSize={18} align="left" x={-28} y={-6} />
    <sprite ref={self.Currency2} size={[30, 30]} x={30} y={-6} />
    <Text ref={self.ItemPrice2} role="number" fontSize={26} align="left" x={48} y={-6} />
    <sprite name="Discount" node={self.Discount} src={art('tag')} size={[62, 30]} x={-122} y={76}>
      <Text name="zhekou" ref={self.zhekou} role="count" fontSize={18} />
    </sprite>
    <Rich name="limit" ref={self.ItemLimitNum} fontSize={20} x={-72} y={-60} />
    <Btn name="buy" node={self.BtnBuy} form="s" text="购买" x={84} y={-60} onTap={self.buy} />
    <sprite name="HasBuy" node={self.HasBuy} src="i/m/newAct/com/sold-out" scale={0.65} x={90} y={-54} />
    <Text name="BuyLimit" ref={self.BuyLimit} color={COLOR.red} size={[280, 30]} y={-60} />
  </Card>
));

export default view(DisSM, (self) => (
  <BigPage name="DisSM" grows="list">
    <OfferHead
      time="left"
      endText={null}
      ref={self.head}
      counts="seconds"
      vista="autumn"
      title="折扣商店"
      line="奇珍异宝，限量特价"
      icon={205}
    />
    <VirtualList
      ref={self.ItemPar}
      render={self.renderGoods}
      item={cell}
      lanes={2}
      stretch={0.35}
      size={[BIG.width, 748]}
    />
  </BigPage>
));
