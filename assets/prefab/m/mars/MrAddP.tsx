/*
 * Adds a scrolling list of bonus lines to the shared attribute paper.
 */
import { Plate, Rich, Scroll, Text, view } from '#kit';
import { AttrPaper } from '#prefab/com/widget/attrSheet';
import { BONUS_LINE, MrAddP } from '#s/m/mars/v/com/MrAddP';

/**
 * The row height BONUS_LINE comes from the component's module, so layout and code use one value.
 * Label1 and Label2 have no refs and can be found only by name.
 */
export default view(MrAddP, (self) => (
  <AttrPaper self={self}>
    <Scroll
      name="bonuses"
      ref={self.bonusList}
      content={self.skinNd}
      size={[440, 152]}
      gap={0}
      ground={<Plate solid />}
    >
      <node name="skinAttr" size={[440, BONUS_LINE]}>
        <Rich name="Label1" role="light" fontSize={20} align="left" x={-200} />
        <Text name="Label2" role="light" fontSize={20} align="right" x={200} />
      </node>
    </Scroll>
  </AttrPaper>
));
