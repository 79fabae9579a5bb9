import { Btn, Heading, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Gzhl1 } from '#s/m/pt/v/follow/Gzhl1';
import { Claimed } from '../newAct/welfre/parts';
import { Poster, Prizes } from '../pt/poster';

export default view(Gzhl1, (self) => (
  <Popup self={self} name="Gzhl1" size={[660, 680]} title="关注有礼">
    <Poster vista="spring" title="关注豪礼" line="关注公众号，领专属好礼" icon={205} />
    <Heading text="关注奖励" line={180} />
    <Prizes node={self.prizes} />
    <Btn name="get" node={self.getBtn} form="l" label={{ ref: self.getLb }} active={false} onTap={self.claim} />
    <Claimed node={self.taken} />
  </Popup>
));
