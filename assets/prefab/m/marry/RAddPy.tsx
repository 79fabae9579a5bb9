/*
 * Adds one line for a buff to the shared attribute paper; it starts hidden, and node_4 is the
 * handle to show it.
 */
import { COLOR, Plate, Rich, Text, view } from '#kit';
import { AttrPaper } from '#prefab/com/widget/attrSheet';
import { RAddPy } from '#s/m/marry/v/com/RAddPy';

export default view(RAddPy, (self) => (
  <AttrPaper self={self}>
    <Plate solid name="buff" node={self.node_4} size={[440, 48]} active={false}>
      <Rich name="Desc" ref={self.Desc} role="light" x={-66} />
      <Text name="D_title" ref={self.D_title} role="light" color={COLOR.gold} x={126} />
    </Plate>
  </AttrPaper>
));
