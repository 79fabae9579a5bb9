import { BigPage, VirtualList, view } from '#kit';
import { Rechrg } from '#s/m/exChag/v/Rechrg';
import { chargeCard, VipHead } from './parts';

export default view(Rechrg, (self) => (
  <BigPage name="Rechrg" grows="list">
    <VipHead ref={self.topVip} />
    <VirtualList ref={self.cnt} render={self.renderGoods} item={chargeCard} lanes={3} height={808} />
  </BigPage>
));
