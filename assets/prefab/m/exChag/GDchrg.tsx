import { BigPage, Row, Tabs, Text, VirtualList, view } from '#kit';
import { Purse } from '#prefab/m/shopM/parts';
import { GDchrg } from '#s/m/exChag/v/GDchrg';
import { chargeCard, NoGoods, VipHead } from './parts';

export default view(GDchrg, (self) => (
  <BigPage name="GDchrg" grows="list" over={<NoGoods node={self.empty} />}>
    <VipHead ref={self.topVip} />
    <Row gap={80} height={54}>
      <Tabs texts={['购买金钻', '兑换仙玉']} tabWidth={156} refs={[undefined, self.exchangeTab]} onChange={self.fill} />
      <Purse icon={{ src: 'i/m/bag/itIcon/107200_h' }} amount={self.diamonds} />
    </Row>
    <VirtualList ref={self.cnt} render={self.renderGoods} item={chargeCard} lanes={2} stretch={0.5} height={690} />
    <Text role="caption" fontSize={20} text="金钻可兑换仙玉、购买礼包，消费金钻可获得VIP经验" />
  </BigPage>
));
