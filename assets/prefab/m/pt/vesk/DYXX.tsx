import { Btn, Heading, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Claimed } from '#prefab/m/newAct/welfre/parts';
import { DYXX } from '#s/m/pt/v/vesk/DYXX';
import { Poster, Prizes } from '../poster';

export default view(DYXX, (self) => (
  <Popup self={self} name="veskUI" size={[660, 680]} title="订阅有礼">
    <Poster vista="sea" title="订阅消息" line="活动早知道，好礼马上领" icon={503} />
    <Heading text="订阅奖励" line={180} />
    <Prizes node={self.prizes} />
    <Btn name="subscribe" node={self.subscribeBtn} text="立即订阅" form="l" onTap={self.subscribe} />
    <Btn name="get" node={self.claimBtn} text="领取" form="l" active={false} onTap={self.claim} />
    <Claimed node={self.taken} />
  </Popup>
));
