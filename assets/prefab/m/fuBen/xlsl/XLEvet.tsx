/*
 * Presents one offer for sale, with the goods on the left, two prices on the right and the buy
 * button below.
 */
import { Btn, Card, DialogPage, Picture, Row, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { XLEvet } from '#s/m/fuBen/xlsl/v/XLEvet';

/**
 * Index 0 is the old price at y 26, dimmed to opacity 170; index 1 is the current price at y -26
 * and fully opaque. The buy button and the bought text share a centre, hence a node handle for
 * each.
 */
export default view(XLEvet, (self) => (
  <DialogPage name="XLEvet" size={[650, 500]}>
    <Picture src="i/com/vista/spring" size={[590, 170]}>
      <sprite src="i/m/fuBen/xlsl/elf" size={[110, 110]} />
    </Picture>
    <Card size={[590, 136]}>
      <ItemRow node={self.itemBox} side={98} x={-120} />
      {['原价', '现价'].map((text, at) => (
        <Row x={120} y={26 - 52 * at} opacity={at ? 255 : 170}>
          <Text text={text} />
          <sprite ref={self.costSp[at]} size={[34, 34]} />
          <Text ref={self.costLab[at]} role="number" />
        </Row>
      ))}
    </Card>
    <node size={[236, 76]}>
      <Btn name="buyBtn" node={self.buyBtn} text="购买" form="l" onTap={self.buy} />
      <Text name="hadBuy" node={self.hadBuy} role="heading" text="已购买" />
    </node>
  </DialogPage>
));
