/*
 * Shows one row of the knockout list; its x values have to fit the caption widths in ZSTTKB, which
 * it doesn't read.
 */
import { Card, Text, view } from '#kit';
import { ZSTKBI } from '#s/m/newAct/zszz/v/notice/ZSTKBI';

export default view(ZSTKBI, (self) => (
  <Card name="ZSTKBI" size={[570, 58]}>
    <Text ref={self.labSort} role="heading" fontFamily="serif" fontSize={24} x={-244} />
    <Text ref={self.labName} role="name" fontSize={21} size={[230, 30]} x={-90} />
    <Text ref={self.labScore} role="number" size={[90, 30]} x={88} />
    <Text ref={self.labZhanli} role="number" size={[120, 30]} x={212} />
  </Card>
));
