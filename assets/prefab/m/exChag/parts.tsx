/** What the two recharge pages share. */
import type { Node } from '#engine';
import type { Children, Slot } from '#engine/markup';
import { art, Btn, Card, Picture, Plate, Row, Text, tappable, view } from '#kit';
import { CountBar } from '#prefab/com/widgets';
import { Tag } from '#prefab/m/shopM/parts';
import { GDItm } from '#s/m/exChag/v/GDItm';
import { RegItm } from '#s/m/exChag/v/RegItm';

export function VipHead({ ref }: { ref: Slot<GDItm> }) {
  return view(
    GDItm,
    (self) => (
      <Picture name="GDItm" src="i/m/exChag/vip" height={180}>
        <Plate size={[616, 140]} />
        <Row name="level" x={-218} height={60} gap={10}>
          <sprite ref={self.Spr} scale={1.5} />
          <Text ref={self.VipL} role="title" fontFamily="serif" fontSize={44} />
        </Row>
        <Row name="vipmax" node={self.vipmax} x={20} y={26} height={40} gap={4}>
          <sprite ref={self.Spr_1} />
          <Text ref={self.XXY} role="count" fontSize={28} color="#46ff69" />
          <sprite ref={self.Spr_2} />
        </Row>
        <Text name="ymj" node={self.ymj} role="title" fontSize={30} text="已达最高等级" x={20} y={26} />
        <CountBar ref={self.Progess} tone="amber" size={[290, 26]} x={20} y={-26} />
        <Btn name="Bt_TQ" text="特权" tone="jade" form="s" width={108} x={240} y={-20} onTap={self.showPrivileges} />
      </Picture>
    ),
    { ref },
  );
}

export function NoGoods({ node }: { node: Slot<Node> }) {
  return <Text name="noGoods" node={node} role="heading" text="暂无商品" active={false} />;
}

export function PriceButton({ children, y = -94 }: { children?: Children; y?: number }) {
  return (
    <sprite name="price" src={art('button-amber-s-up')} size={[160, 46]} y={y}>
      {children}
    </sprite>
  );
}

export const PRICE = { role: 'number', fontSize: 24, color: '#7c3408' } as const;

export const chargeCard = view(RegItm, (self) =>
  tappable(
    <Card name="RegItm" size={[322, 194]}>
      <sprite name="pile" ref={self.Godsp} x={-92} y={-10} scale={0.84} />
      <node x={68}>
        <Text ref={self.GodNm} role="heading" fontFamily="serif" fontSize={24} y={64} />
        <Row y={28} height={30} gap={4}>
          <sprite ref={self.currency} size={[28, 28]} />
          <Text ref={self.GodZSC} role="number" color="#8d4a2c" />
        </Row>
        <Row name="bonus" node={self.DoubleGodZS} y={-4} height={30} gap={4}>
          <Text text="送" color="#d8301c" fontSize={20} />
          <Text ref={self.GodZS} role="number" color="#d8301c" />
        </Row>
        <PriceButton y={-56}>
          <Text {...PRICE} ref={self.Godcount} />
        </PriceButton>
      </node>
      <Tag name="Bq" node={self.Bq} text="首充双倍" width={98} x={-106} y={72} />
    </Card>,
    { onTap: self.buy },
  ),
);
