import { BIG, BigPage, Btn, Card, Heading, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { FYYL } from '#s/m/newAct/small/v/sign/FYYL';
import { DaySlots } from '../pttq/parts';
import { Claimed } from '../welfre/parts';

export default view(FYYL, (self) => (
  <BigPage name="FYYL" grows="head days gift" gap={20}>
    <OfferHead ref={self.head} vista="autumn" title="福缘有礼" line="登录即签，随时来领" icon={503} />
    <DaySlots slots={self.slots} />
    <Heading label={{ ref: self.dayLb }} />
    <Card deep name="gift" size={[BIG.width, 190]}>
      <ItemRow node={self.rewards} side={104} gap={28} />
    </Card>
    <node name="foot" size={[BIG.width, 100]}>
      <Btn name="get" node={self.claimBtn} text="领取" form="l" active={false} onTap={self.claim} />
      <Claimed node={self.taken} />
      <Text ref={self.waitLb} role="heading" fontSize={32} />
    </node>
  </BigPage>
));
