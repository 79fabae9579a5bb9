/*
 * A popup of recommended skills: a heading, a virtual list whose rows `onRenderList` fills, and a
 * down arrow that calls `OnNext`.
 */
import { ArrowBtn, Heading, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { ItdSkl } from '#s/com/pet/v/ItdSkl';
import Entry from './ISItem';

export default view(ItdSkl, (self) => (
  <Popup self={self} name="ItdSkl" size={[650, 750]} title="推荐技能" gap={4}>
    <Heading label={{ ref: self.lbType }} />
    <VirtualList ref={self.SV} render={self.onRenderList} item={Entry} size={[590, 560]} />
    <ArrowBtn to="down" name="next" node={self.BT_JT} onTap={self.OnNext} />
  </Popup>
));
