/*
 * Lays out the dialog for buying inspiration: a card with the bonus, a bar and what is left, the
 * rule, two ways to pay, and a switch that renews it with ingots. The BosIpe component fills the
 * prices and handles the purchases.
 */
import { Bar, Btn, Card, Check, COLOR, Column, DialogPage, Row, Text, view } from '#kit';
import { BosIpe } from '#s/m/boss/v/com/BosIpe';

/**
 * The index ties each price to its button: 0 is falsy and gives the ingots button with coins[0]
 * and prices[0], 1 gives jade. Both arrays must keep that order.
 */
export default view(BosIpe, (self) => (
  <DialogPage name="BosIpe" size={[650, 482]} gap={16}>
    <Card deep size={[590, 150]}>
      <sprite src="i/m/boss/inspire" x={-212} />
      <Text ref={self.bonus} role="heading" fontSize={32} align="left" x={-130} y={34} />
      <Bar ref={self.bar} tone="amber" size={[390, 24]} x={65} y={-8} />
      <Text ref={self.left} color={COLOR.greenInk} fontSize={20} align="left" x={-130} y={-44} />
    </Card>
    <Text ref={self.rule} role="caption" />
    <Row gap={70} height={104}>
      {[0, 1].map((index) => (
        <Column gap={4} width={200}>
          <Row gap={4}>
            <sprite ref={self.coins[index]} size={[34, 34]} />
            <Text ref={self.prices[index]} role="number" />
          </Row>
          {index ? (
            <Btn name="withJade" tone="jade" text="仙玉鼓舞" width={200} onTap={self.withJade} />
          ) : (
            <Btn name="withIngots" text="元宝鼓舞" width={200} onTap={self.withIngots} />
          )}
        </Column>
      ))}
    </Row>
    <Check name="autoInspire" ref={self.auto} text="鼓舞结束后自动用元宝续上" onChange={self.switchAuto} />
  </DialogPage>
));
