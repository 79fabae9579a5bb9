/*
 * Shows one calendar entry as a card with a name sprite, day, time and state, all filled through
 * refs.
 */
import { Card, Text, view } from '#kit';
import { WGamIt } from '#s/m/newAct/zszz/v/WGamIt';

export default view(WGamIt, (self) => (
  <Card name="WGamIt" size={[206, 246]}>
    <sprite ref={self.SpName} y={70} />
    <Text ref={self.LabDay} role="heading" fontSize={28} y={14} />
    <Text ref={self.LabTime} role="number" fontSize={20} y={-22} />
    <sprite ref={self.SpState} y={-76} />
  </Card>
));
