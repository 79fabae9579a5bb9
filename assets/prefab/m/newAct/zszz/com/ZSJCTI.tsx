/*
 * Shows one line of the betting statistics: round, a sprite for the outcome and the amount beside
 * the coin icon.
 */
import { Card, Text, view } from '#kit';
import { ZSJCTI } from '#s/m/newAct/zszz/v/bet/ZSJCTI';

export default view(ZSJCTI, (self) => (
  <Card name="ZSJCTI" size={[520, 72]}>
    <Text ref={self.lablun} role="name" align="left" x={-236} size={[190, 32]} />
    <sprite ref={self.sprRight} scale={0.7} x={30} />
    <sprite name="sprIcon" src="i/m/bag/itIcon/88_h" x={118} />
    <Text ref={self.labAll} role="number" fontSize={24} align="left" x={144} />
  </Card>
));
