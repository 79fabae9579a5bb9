import { Card, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Level } from '#prefab/m/arena/parts';
import { KLItem } from '#s/m/match/king/v/KLItem';

export default view(KLItem, (self) => (
  <Card name="KLItem" size={[590, 136]}>
    <Level ref={self.level} scale={0.68} x={-200} />
    <ItemRow node={self.items} side={92} x={90} />
  </Card>
));
