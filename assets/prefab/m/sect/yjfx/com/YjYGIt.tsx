/*
 * Lays out one row of the member list in YjYunG, with name, speed and time.
 */
import { Card, Text, view } from '#kit';
import { YjYGIt } from '#s/m/sect/yjfx/v/race/YjYGIt';

export default view(YjYGIt, (self) => (
  <Card name="YjYGIt" size={[576, 54]}>
    <Text ref={self.nick} role="name" align="left" size={[220, 30]} x={-264} />
    <Text ref={self.speed} role="number" x={60} />
    <Text ref={self.time} role="caption" align="right" x={264} />
  </Card>
));
