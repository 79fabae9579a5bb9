/*
 * Lays out a dialog with two purchase offers side by side. One card template is placed twice, and
 * each copy gets its own DrgMByIt, which handles the taps on that card and fills its texts. The
 * page's DrgMBy reaches the two through its offers refs.
 */
import { art, Btn, Card, DialogPage, place, Row, StepBtn, Strip, Text, use, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { DrgMBy } from '#s/m/dragon/v/wish/DrgMBy';
import { DrgMByIt } from '#s/m/dragon/v/wish/DrgMByIt';

/**
 * Amount changes go through onLess, onMore and onTen. The jump of ten has no counterpart
 * downwards, so going back is done with the minus button.
 */
const offer = view(DrgMByIt, (self) => (
  <Card size={[288, 370]}>
    <ItemCell ref={self.cell} side={104} x={-62} y={108} />
    <sprite name="sale" node={self.sale} src={art('tag')} size={[56, 28]} x={-96} y={152}>
      <Text ref={self.saleText} role="count" fontSize={18} />
    </sprite>
    <Text name="left" ref={self.left} x={66} y={108} />
    <Row gap={0} y={4}>
      <StepBtn kind="minus" onTap={self.onLess} />
      <Strip size={[64, 40]}>
        <Text name="amount" ref={self.amount} role="number" fontSize={25} />
      </Strip>
      <StepBtn kind="plus" onTap={self.onMore} />
      <Btn name="ten" form="s" tone="paper" width={72} text="+10" onTap={self.onTen} />
    </Row>
    <Row y={-60}>
      <sprite ref={self.currencyIcon} size={[34, 34]} />
      <Text name="price" ref={self.priceText} role="number" fontSize={25} />
    </Row>
    <Btn name="buy" label={{ ref: self.verb }} onTap={self.onBuy} y={-128} />
  </Card>
));

/**
 * The index ties each name to its ref: offer0 fills offers[0], offer1 fills offers[1]. The cards
 * take 2 * 288 + 12 = 588 of the 650 px width.
 */
export default view(DrgMBy, (self) => (
  <DialogPage name="DrgMBy" size={[650, 472]}>
    <Row gap={12}>
      {[0, 1].map((at) => place(offer, { name: `offer${at}`, with: [use(DrgMByIt, { ref: self.offers[at] })] }))}
    </Row>
  </DialogPage>
));
