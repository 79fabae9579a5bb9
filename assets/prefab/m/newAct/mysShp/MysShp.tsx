import { BigPage, Btn, Picture, Row, Text, VirtualList, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import { goodsCard } from '#prefab/m/shop/goodsCard';
import { Price } from '#prefab/m/shopM/parts';
import { MysShp } from '#s/m/shop/v/MysShp';

export default view(MysShp, (self) => (
  <BigPage name="MysShp" gap={10} grows="list">
    <Picture src="i/m/shop/mystery" ref={self.banner} height={240} />
    <Row gap={6}>
      <Text text="距离下批新货" />
      <Countdown ref={self.next} fontSize={23} />
    </Row>
    <VirtualList ref={self.list} render={self.renderGoods} item={goodsCard} lanes={3} stretch={0.5} height={534} />
    <Price text="刷新消耗" icon={self.costIcon} amount={self.cost} />
    <Btn name="btnRefresh" form="l" text="刷新商品" onTap={self.refresh} />
    <Text ref={self.refreshesLeft} role="caption" />
  </BigPage>
));
