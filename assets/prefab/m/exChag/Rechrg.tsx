import { BigPage, Btn, VirtualList, view } from '#kit';
import { Rechrg } from '#s/m/exChag/v/Rechrg';
import { chargeCard, NoGoods, VipHead } from './parts';

export default view(Rechrg, (self) => (
  <BigPage
    name="Rechrg"
    grows="list"
    over={[
      <Btn
        name="cards"
        node={self.cardsBtn}
        text="特权卡"
        form="s"
        width={108}
        x={240}
        pin={{ top: 156 }}
        onTap={self.showCards}
      />,
      <NoGoods node={self.empty} />,
    ]}
  >
    <VipHead ref={self.topVip} />
    <VirtualList ref={self.cnt} render={self.renderGoods} item={chargeCard} lanes={2} stretch={0.5} height={808} />
  </BigPage>
));
