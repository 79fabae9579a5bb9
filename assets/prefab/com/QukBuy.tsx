/*
 * Asks whether to buy an item quickly, showing the item, its price per unit with the currency, and
 * a countdown to leaving the scene. `QukBuy` receives the changing parts through `self`, while the
 * title and the cancel and confirm pair are set in the options after the page.
 */
import { Card, COLOR, DialogPage, Row, Text, view } from '#kit';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Countdown } from '#prefab/com/widgets';
import { QukBuy } from '#s/com/v/QukBuy';

/**
 * The countdown and the words after it form one sentence, so they share a row, which keeps them
 * together when the number of digits changes.
 */
export default view(
  QukBuy,
  (self) => (
    <DialogPage size={[650, 500]} buttons>
      <Text name="question" ref={self.TipLabel} fontSize={25} size={[570, 40]} />
      <Card deep size={[570, 190]}>
        <ItemCell ref={self.ItemIcon} side={104} y={26} />
        <Row name="price" y={-60} height={36}>
          <Text text="单价" />
          <sprite name="currency" ref={self.Currency} size={[34, 34]} />
          <Text name="amount" ref={self.priceNum} role="number" fontSize={25} />
        </Row>
      </Card>
      <Row name="leaving" gap={4}>
        <Countdown ref={self.timeLabel} bTmFm={false} color={COLOR.red} fontSize={24} />
        <Text text="秒后将离开场景" />
      </Row>
    </DialogPage>
  ),
  { title: '快捷购买', btnType: MsgBoxBtnType.Cancel_Confirm },
);
