/*
 * Draws a skill cell with an opening label and badge. Other layouts scale it from its 92 size, so
 * changing that shifts them too.
 */
import { Badge, Text, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { DeSkIt } from '#s/m/grade/v/cells/DeSkIt';

export default view(DeSkIt, (self) => (
  <node name="DeSkIt" size={[92, 92]}>
    <SkillCell ref={self.cell} />
    <Text name="openLb" ref={self.openLb} role="count" fontSize={27} y={-24} />
    <Badge node={self.redNd} x={38} y={38} />
  </node>
));
