/*
 * Lays out a dialog for picking one reward and an amount of it. The entries sit in a scroll, the
 * amount control below them is bound to the ItOpen component, and the confirm button calls its
 * take method.
 */
import { art, Btn, Card, DialogPage, Scroll, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Amount } from '#prefab/com/widgets';
import { ItOpen } from '#s/m/bag/v/choice/ItOpen';
import { OpnItm } from '#s/m/bag/v/choice/OpnItm';

/**
 * One reward row with its own OpnItm component, apart from the dialog's. The check mark shares x
 * 226 with its box and starts inactive, so a row reads as unchosen until chosenMark is activated.
 */
const entry = view(OpnItm, (self) => (
  <Card name="entry" size={[556, 96]}>
    <ItemCell name="item" node={self.ItemPar} side={76} x={-222} />
    <Text ref={self.ItemName} role="name" fontSize={25} align="left" x={-166} />
    <node name="held" x={130}>
      <Text ref={self.limitLab} role="number" />
    </node>
    <sprite src={art('check-box')} x={226} />
    <sprite name="chosen" node={self.chosenMark} src={art('check-mark')} x={226} active={false} />
  </Card>
));

export default view(ItOpen, (self) => (
  <DialogPage size={[650, 840]}>
    <Text text="请选择一项奖励" />
    <Scroll content={self.entries} size={[590, 544]} inset={10} ground={<Card deep />}>
      {entry}
    </Scroll>
    <Amount bare ref={self.amount} />
    <Btn name="take" form="l" text="确定" onTap={self.take} />
  </DialogPage>
));
