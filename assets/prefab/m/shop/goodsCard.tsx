import { art, Card, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Price, Tag } from '#prefab/m/shopM/parts';
import { GoodsCard } from '#s/m/shop/v/GoodsCard';

export const goodsCard = view(GoodsCard, (self) =>
  tappable(
    <Card name="goods" size={[210, 256]}>
      <sprite src={art('glow')} size={[190, 170]} color="#ffe9b0" y={26} />
      <Text name="name" ref={self.itemName} role="name" fontSize={22} size={[184, 32]} y={100} />
      <ItemCell ref={self.cell} side={100} y={26} />
      <Text name="note" ref={self.note} role="caption" y={-44} />
      <sprite name="priceTag" node={self.priceTag} src={art('button-paper-s-up')} size={[170, 46]} y={-88}>
        <Price icon={self.currency} amount={self.price} />
      </sprite>
      <sprite name="soldOut" node={self.soldOut} src="i/m/shop/sold-out" scale={0.8} y={-86} />
      <Tag name="sale" node={self.saleTag} x={-64} y={62} />
    </Card>,
    { onTap: self.tapped },
  ),
);
