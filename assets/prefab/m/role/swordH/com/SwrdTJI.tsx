/*
 * Lays out a titled card with a row of item cells for SdJhTj.
 */
import { Card, Heading, Row, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SdJhTj } from '#s/m/swordH/v/SdJhTj';

/**
 * Five cells with their gaps take 508 of the 570; six would need 614.
 */
export default view(SdJhTj, (self) => (
  <Card name="SwrdTJI" size={[570, 176]}>
    <Heading line={110} y={60} label={{ ref: self.title }} />
    <Row name="cells" node={self.content} height={112} gap={22} y={-20}>
      <ItemCell named side={84} />
    </Row>
  </Card>
));
