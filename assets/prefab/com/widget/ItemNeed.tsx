import { Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { ItemNeed } from '#s/com/v/ItemNeed';

export default view(ItemNeed, (self) => (
  <node name="ItemNeed" size={[110, 122]}>
    <ItemCell ref={self.cell} side={92} y={15} />
    <Row name="count" gap={0} y={-47}>
      <Text name="txtOwn" ref={self.txtOwn} role="number" />
      <Text name="txtNeed" ref={self.txtNeed} role="number" />
    </Row>
  </node>
));
