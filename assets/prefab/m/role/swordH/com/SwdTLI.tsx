/*
 * Lays out a small tile with an item, its label and a row of stars for SwdTLI. The badge starts
 * hidden, while the selection frame has no such initial state.
 */
import { art, Badge, Card, Stars, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SwdTLI } from '#s/m/swordH/v/SwdTLI';

export default view(SwdTLI, (self) => (
  <Card name="SwdTLI" size={[150, 158]}>
    <ItemCell ref={self.cell} side={84} y={26} />
    <sprite name="select" node={self.select} src={art('cell-chosen')} size={[84, 84]} y={26} />
    <Text ref={self.label} role="name" fontSize={20} y={-32} />
    <Stars node={self.content} lit={5} y={-58} scale={0.85} />
    <Badge node={self.red} x={60} y={64} active={false} />
  </Card>
));
