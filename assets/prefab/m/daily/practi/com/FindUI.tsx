/*
 * Asks how much to retrieve: a caption, an amount picker, the price and a confirm button that runs
 * `find`, all bound to FindUI.
 */
import { Btn, DialogPage, Rich, Row, Text, view } from '#kit';
import { Amount } from '#prefab/com/widgets';
import { FindUI } from '#s/m/daily/v/practice/FindUI';
import { Price } from '../../parts';

export default view(FindUI, (self) => (
  <DialogPage name="FindUI" size={[650, 406]} gap={22}>
    <Rich ref={self.caption} fontSize={26} />
    <Amount ref={self.amount} bare />
    <Row>
      <Text text="花费" />
      <Price node={self.price} />
    </Row>
    <Btn name="Bt_Find" text="找回" onTap={self.find} />
  </DialogPage>
));
