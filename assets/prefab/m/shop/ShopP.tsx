import { art, BigPage, Picture, place, Text, tappable, use, VirtualList, view } from '#kit';
import mysteryPage from '#prefab/m/newAct/mysShp/MysShp';
import { Purse } from '#prefab/m/shopM/parts';
import { MysShp } from '#s/m/shop/v/MysShp';
import { Shop } from '#s/m/shop/v/Shop';
import { ShopP } from '#s/m/shop/v/ShopP';
import { goodsCard } from './goodsCard';

const face = (name: string, tone: string, color: string) => (
  <sprite name={name} src={art(`button-${tone}-s-up`)} size={[136, 46]}>
    <Text role="heading" fontSize={26} color={color} size={[116, 36]} />
  </sprite>
);

const typeTab = tappable(
  <node size={[136, 52]}>
    {face('off', 'paper', '#8d4a2c')}
    {face('on', 'amber', '#7c3408')}
  </node>,
);

const mallPage = view(Shop, (self) => (
  <BigPage
    name="Shop"
    gap={8}
    grows="goods"
    over={<Text name="empty" node={self.empty} role="caption" fontSize={26} text="暂无商品" y={-80} active={false} />}
  >
    <Picture ref={self.banner} height={180} />
    <VirtualList
      name="types"
      ref={self.typeList}
      render={self.renderType}
      item={typeTab}
      horizontal
      height={54}
      gap={8}
    />
    <VirtualList name="goods" ref={self.goodsList} render={self.renderGoods} item={goodsCard} lanes={3} height={700} />
    <Purse node={self.purse} icon={{ ref: self.purseIcon }} amount={self.purseCount} />
  </BigPage>
));

export default view(
  ShopP,
  (self) => (
    <node name="ShopP">
      {place(mallPage, { with: [use(Shop, { ref: self.mall })] })}
      {place(mysteryPage, { active: false, with: [use(MysShp, { ref: self.mystery })] })}
    </node>
  ),
  { BtnStrs: '仙玉商城,元宝商城,兑换商城,神秘商店' },
);
