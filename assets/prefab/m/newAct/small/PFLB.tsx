import { BIG, BigPage, Btn, Card, COLOR, Row, Strip, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Cost } from '#prefab/com/growth';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { PFLB } from '#s/m/newAct/small/v/shop/PFLB';
import { PFLBIt } from '#s/m/newAct/small/v/shop/PFLBIt';

const goods = view(PFLBIt, (self) => (
  <Card name="PFLBIt" size={[208, 310]}>
    <Strip size={[188, 36]} y={126} />
    <Text name="title" ref={self.title} role="name" color={COLOR.text} size={[180, 32]} y={126} />
    <ItemRow node={self.items} side={92} y={52} />
    <Text ref={self.left} role="caption" fontSize={20} y={-14} />
    <Row height={34} gap={4} y={-54}>
      <sprite ref={self.costIcon} size={[34, 34]} />
      <Text ref={self.price} role="number" fontSize={25} />
    </Row>
    <Btn name="buy" node={self.buyBtn} text="兑换" width={164} y={-112} onTap={self.buy} />
    <sprite name="soldOut" node={self.soldOut} src="i/m/newAct/com/sold-out" scale={0.7} y={-112} />
  </Card>
));

export default view(PFLB, (self) => (
  <BigPage name="PFLB" grows="head list">
    <OfferHead rules ref={self.head} vista="frost" title="年货集市" line="每日上新，手慢则无" icon={207} />
    <VirtualList
      ref={self.list}
      render={self.renderGoods}
      item={goods}
      stretch={0.3}
      lanes={3}
      size={[BIG.width, 644]}
    />
    <Row gap={30} height={76}>
      <Cost ref={self.cost} />
      <Btn name="refresh" tone="jade" text="换一批" onTap={self.refresh} />
    </Row>
  </BigPage>
));
