import { BIG, BigPage, Card, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { PTTQSPg } from '#s/m/newAct/pttq/v/PTTQSPg';
import { claimRow, cumulativeRow, DaySlots } from './parts';

export default view(PTTQSPg, (self) => (
  <BigPage name="PTTQSPg" grows="head days gift">
    <OfferHead rules ref={self.head} vista="spring" title="七日同庆" line="每日一礼，错过可补" icon={205} />
    <DaySlots slots={self.NodeList} />
    <Card deep name="gift" size={[BIG.width, 164]}>
      <Text ref={self.LabelDes} role="heading" fontSize={38} x={-244} />
      <ItemRow node={self.rewards} side={92} gap={24} x={60} />
    </Card>
    {claimRow(self)}
    {cumulativeRow(self)}
  </BigPage>
));
