import { Card, DialogPage, Text, view } from '#kit';
import { EqpMaster } from '#s/m/eqpDev/v/strength/EqpMaster';

export default view(EqpMaster, (self) => (
  <DialogPage size={[650, 500]}>
    <sprite src="i/m/eqpDev/master" size={[120, 120]} />
    {[0, 1].map((at) => (
      <Card node={self.cards[at]} deep={at > 0} size={[590, 120]}>
        <Text name="title" role="heading" align="left" x={-270} y={26} />
        <Text name="goal" align="right" x={270} y={26} />
        <Text name="attrs" size={[540, 34]} y={-24} />
      </Card>
    ))}
  </DialogPage>
));
