/*
 * Lays out a purchase dialog: the item on a card, an amount field between two step buttons, and
 * the total cost. The buttons call `fewer` and `more`, and the script reaches the amount and cost
 * through their refs.
 */
import { SampleSmall } from '#dev/SampleSmall';
import { Card, Cell, DialogPage, Field, Row, StepBtn, Text, view } from '#kit';
import { MsgBoxBtnType } from '#m/ui/MbBtn';

/**
 * `maxLength` of 2 keeps typed amounts to two characters, so 99 at most.
 */
export default view(
  SampleSmall,
  (self) => (
    <DialogPage size={[650, 500]} buttons>
      <Card deep size={[580, 140]}>
        <Cell quality={3} icon="i/m/bag/itIcon/4" x={-220} />
        <Text role="name" text="聚灵丹" align="left" x={-156} y={32} />
        <Text text="采天地灵气炼成，服用后可得大量修为。" fontSize={20} align="left" width={420} x={-152} y={-12} />
      </Card>
      <Row>
        <StepBtn kind="minus" onTap={self.fewer} />
        <Field ref={self.amount} width={140} align="center" box={{ numeric: true, maxLength: 2 }} />
        <StepBtn kind="plus" onTap={self.more} />
      </Row>
      <Row>
        <Text text="总价" />
        <Text ref={self.cost} role="number" />
      </Row>
    </DialogPage>
  ),
  { title: '购买', btnType: MsgBoxBtnType.Close_Cancel_Confirm },
);
