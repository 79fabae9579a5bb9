/*
 * Lays out a popup that shows one figure above a star chart and two lines of tip text. MrsCGt gets
 * hold of the figure node, the chart and both tips through the bindings and fills them, as the
 * markup itself sets no figure and no tip wording.
 */
import { Plate, Text, view } from '#kit';
import { AwardPopup } from '#prefab/com/timedAward';
import { MrsCGt } from '#s/m/mars/v/star/MrsCGt';
import { StarChart } from './chart';

/**
 * The heading is a picture path, so the title cannot be changed as text.
 */
export default view(MrsCGt, (self) => (
  <AwardPopup self={self} name="MrsCGt" heading="i/m/mars/img_xingbian">
    <node y={-70}>
      <node name="figure" node={self.figure} />
    </node>
    <StarChart ref={self.chart} y={110} />
    <Plate solid size={[520, 100]} y={-300}>
      <Text name="tip1" ref={self.tip1} role="light" fontSize={24} y={20} />
      <Text name="tip2" ref={self.tip2} role="light" fontSize={24} color="#8dff9e" y={-20} />
    </Plate>
  </AwardPopup>
));
