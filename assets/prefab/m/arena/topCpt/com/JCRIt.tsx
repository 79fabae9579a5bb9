import { Card, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { JCRIt } from '#s/m/arena/topCpt/v/JCRIt';

export default view(JCRIt, (self) => (
  <Card name="JCRIt" size={[590, 116]}>
    <Text ref={self.caption} role="heading" fontSize={34} size={[180, 44]} x={-186} />
    <ItemRow node={self.items} side={88} anchor={[0, 0.5]} x={-60} />
  </Card>
));
