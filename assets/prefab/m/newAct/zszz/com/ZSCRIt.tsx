/*
 * Shows one ranked player as a card with place, head, name and a number.
 */
import { Card, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Head } from '#prefab/com/widgets';
import { ZSCRIt } from '#s/m/newAct/zszz/v/ZSCRIt';

/**
 * The tap handler sits on the whole card, so a tap anywhere on the row calls openCard.
 */
export default view(ZSCRIt, (self) => (
  <Card name="ZSCRIt" size={[636, 84]} with={[use(Tap, { handler: self.openCard })]}>
    <Text ref={self.labSort} role="heading" fontFamily="serif" x={-270} />
    <Head ref={self.head} side={64} x={-200} />
    <Text ref={self.labName} role="name" fontSize={22} align="left" size={[260, 32]} x={-150} />
    <Text ref={self.nodeBat} role="number" align="right" size={[180, 32]} x={300} />
  </Card>
));
