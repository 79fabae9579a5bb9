import { Card, DialogPage, Heading, Row, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SwrdTJ } from '#s/m/swordH/v/SwrdTJ';

const group = (
  <Card size={[570, 176]}>
    <Heading line={110} y={60} />
    <Row name="cells" height={112} gap={22} y={-20}>
      <ItemCell named side={84} />
    </Row>
  </Card>
);

export default view(
  SwrdTJ,
  (self) => (
    <DialogPage size={[650, 900]}>
      <VirtualList
        ref={self.list}
        render={self.renderGroup}
        item={group}
        size={[590, 810]}
        inset={10}
        ground={<Card deep />}
      />
    </DialogPage>
  ),
  { title: '剑魂总览' },
);
