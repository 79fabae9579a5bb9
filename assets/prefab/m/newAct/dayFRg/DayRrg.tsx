import { art, Badge, BIG, BigPage, Btn, Card, Picture, Strip, Text, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { DayRrg } from '#s/m/newAct/dayFRg/v/list/DayRrg';
import { DyRgIt } from '#s/m/newAct/dayFRg/v/list/DyRgIt';

const SIDE = { x: 226, y: -62 };

const tier = view(DyRgIt, (self) => (
  <Card name="DyRgIt" size={[BIG.width, 214]}>
    <Picture src="i/com/vista/moon" size={[176, 190]} x={-226}>
      <node name="figure" node={self.figure} y={-72} />
    </Picture>
    <Strip size={[436, 38]} x={94} y={76} />
    <Text name="title" ref={self.title} role="name" align="left" x={-116} y={76} />
    <ItemRow node={self.items} gap={10} anchor={[0, 0.5]} x={-126} y={2} />
    <Btn name="pay" node={self.payBtn} tone="jade" text="充值" width={150} {...SIDE} onTap={self.recharge} />
    <Btn name="get" node={self.getBtn} ref={self.getFace} text="领取" width={150} {...SIDE} onTap={self.claim}>
      <Badge x={66} y={22} />
    </Btn>
    <sprite name="got" node={self.got} src={art('seal-claimed')} scale={0.75} {...SIDE} />
  </Card>
));

export default view(DayRrg, (self) => (
  <BigPage name="DayRrg" grows="list">
    <ActivityHead ref={self.head} src="i/m/newAct/banner/day-returns" />
    <VirtualList name="list" ref={self.list} render={self.renderRow} item={tier} size={[BIG.width, 748]} />
  </BigPage>
));
