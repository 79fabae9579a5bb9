import { Card, COLOR, Text, view } from '#kit';
import { XCBRIt } from '#s/m/xinFCB/v/rank/XCBRIt';

export default view(XCBRIt, (self) => (
  <Card name="XCBRIt" size={[564, 58]}>
    <Text ref={self.rankLb} role="heading" fontFamily="serif" fontSize={25} x={-226} />
    <Text ref={self.nameLb} role="name" color={COLOR.text} size={[300, 32]} x={-10} />
    <Text ref={self.valueLb} role="number" x={212} />
  </Card>
));
