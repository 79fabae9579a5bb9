import { BigPage, VirtualList, view } from '#kit';
import { Rechrg } from '#s/m/exChag/v/Rechrg';
import { chargeCard, NoGoods, VipHead } from './parts';

export default view(Rechrg, (self) => (
  <BigPage name="Rechrg" grows="list" over={<NoGoods node={self.empty} />}>
    <VipHead ref={self.topVip} />
    <VirtualList ref={self.cnt} render={self.renderGoods} item={chargeCard} lanes={2} stretch={0.5} height={808} />
  </BigPage>
));
