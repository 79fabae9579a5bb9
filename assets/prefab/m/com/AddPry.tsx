import { art, Row, Text, view } from '#kit';
import { AddPry } from '#s/com/v/AddPry';

export default view(AddPry, (self) => (
  <Row name="AddPry" size={[280, 34]} gap={4} justify="start">
    <sprite name="icon" ref={self.icon} size={[26, 26]} active={false} />
    <Text name="name" ref={self.attrName} />
    <Text name="value" ref={self.value} role="number" fontSize={22} />
    <sprite name="arrow" node={self.arrow} src={art('arrow-up')} active={false} />
    <Text name="gain" ref={self.gain} role="number" />
  </Row>
));
