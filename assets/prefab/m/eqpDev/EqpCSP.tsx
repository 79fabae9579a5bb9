/*
 * Shows a soul power's icon and name above three cards, one per level of its effect.
 */
import { Card, DialogPage, Rich, Row, Text, view } from '#kit';
import { EqpCSP } from '#s/m/eqpDev/v/soul/EqpCSP';

/**
 * The cards' inner parts have names but no refs, so they are reached from attNode1[at]. Together
 * the cards take 3 * 148 = 444 of the 700 px height.
 */
export default view(EqpCSP, (self) => (
  <DialogPage size={[650, 700]}>
    <Row gap={18}>
      <sprite ref={self.icon} size={[104, 104]} />
      <Text ref={self.txtName} role="heading" fontSize={38} />
    </Row>
    {[0, 1, 2].map((at) => (
      <Card node={self.attNode1[at]} size={[590, 148]}>
        <Text name="Label1" role="heading" align="left" x={-270} y={44} />
        <Text name="level" role="number" x={120} y={44} />
        <Text name="LabelState" align="right" x={270} y={44} />
        <Text name="attrs" align="left" x={-270} y={0} />
        <Rich name="LabelDesc" role="caption" fontSize={20} align="left" x={-270} y={-40} />
      </Card>
    ))}
  </DialogPage>
));
