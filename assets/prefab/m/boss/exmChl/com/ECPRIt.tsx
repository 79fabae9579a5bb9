import { art, Card, Row, Text, view } from '#kit';
import { ECPRIt } from '#s/m/boss/exmChl/v/ECPRIt';

export default view(ECPRIt, (self) => (
  <Card name="ECPRIt" size={[590, 124]}>
    <sprite ref={self.face} size={[76, 76]} x={-226} y={14} />
    <Text ref={self.layer} role="heading" fontSize={25} x={-226} y={-38} />
    <Row node={self.rewards} anchor={[0, 0.5]} x={-168} gap={6} scale={0.9} />
    <sprite node={self.claimed} src={art('seal-claimed')} x={236} scale={0.8} />
  </Card>
));
