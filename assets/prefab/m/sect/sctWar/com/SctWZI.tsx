/*
 * Lays out one row of the SctZha list, with place, head, names and power on a card that is
 * tappable as a whole through openCard.
 */
import { Card, COLOR, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Head } from '#prefab/com/widgets';
import { SctWZI } from '#s/m/sect/sctWar/v/SctWZI';

/**
 * The medal and the place number share x = -246, and the number comes later so that it lies over
 * the medal. Which of them has content is up to the component.
 */
export default view(SctWZI, (self) => (
  <Card name="SctWZI" size={[576, 112]} with={[use(Tap, { handler: self.openCard })]}>
    <sprite name="medal" ref={self.medal} size={[60, 60]} x={-246} />
    <Text ref={self.place} role="number" fontSize={28} x={-246} />
    <Head ref={self.head} side={80} x={-166} />
    <Text ref={self.nick} role="name" color={COLOR.text} align="left" size={[170, 30]} x={-112} y={24} />
    <node name="vip" node={self.vip} x={100} y={24} scale={0.8} />
    <Text ref={self.sect} role="number" fontSize={22} align="left" size={[200, 28]} x={-112} y={-4} />
    <Text ref={self.family} role="caption" align="left" size={[200, 26]} x={-112} y={-32} />
    <Text text="战力" role="caption" align="right" x={272} y={24} />
    <Text ref={self.power} role="number" fontSize={26} align="right" size={[150, 32]} x={272} y={-10} />
  </Card>
));
