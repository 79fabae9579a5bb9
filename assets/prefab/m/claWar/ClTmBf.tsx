import { Btn, Card, Column, DialogPage, Plate, Rich, Row, Text, view } from '#kit';
import { ClTmBf } from '#s/m/claWar/v/ClTmBf';

export default view(ClTmBf, (self) => (
  <DialogPage name="ClTmBf" size={[650, 620]} gap={16}>
    <Plate solid size={[590, 180]}>
      <Rich ref={self.heading} role="light" fontSize={27} y={54} />
      <Row node={self.people} height={96} gap={14} y={-24} />
    </Plate>
    <Card deep size={[590, 200]}>
      <Column gap={8}>
        {[0, 1, 2, 3].map((index) => (
          <Text ref={self.lines[index]} fontSize={23} size={[540, 34]} />
        ))}
      </Column>
    </Card>
    <Btn name="close" text="确定" onTap={self.colse} />
  </DialogPage>
));
