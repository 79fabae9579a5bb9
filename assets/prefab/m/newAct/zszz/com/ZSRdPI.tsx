/*
 * Shows one reward tier; anchor x 1 makes the items grow leftwards from the right edge, towards
 * the title.
 */
import { Card, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { ZSRdPI } from '#s/m/newAct/zszz/v/ZSRdPI';

export default view(ZSRdPI, (self) => (
  <Card name="ZSRdPI" size={[574, 104]}>
    <Text ref={self.title} role="name" fontSize={21} size={[210, 60]} wrap x={-172} />
    <ItemRow node={self.items} side={76} gap={8} anchor={[1, 0.5]} x={274} />
  </Card>
));
