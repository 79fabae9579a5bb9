import { art, BIG, BigPage, Btn, Card, COLOR, Heading, Row, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { LifCIt } from '#s/m/pgCard/v/LifCIt';
import { PgRole } from '#s/m/pgCard/v/PgRole';
import { CardTop, DayCell, Offer, Privileges } from './parts';

const growth = view(LifCIt, (self) => (
  <Card name="LifCIt" size={[BIG.width, 108]}>
    <Text ref={self.title} role="heading" size={[160, 40]} x={-230} />
    <ItemRow node={self.items} anchor={[0, 0.5]} x={-135} />
    <Btn name="get" node={self.getBtn} text="领取" width={144} x={236} onTap={self.claim} />
    <Text name="condition" ref={self.condition} color={COLOR.red} size={[160, 30]} x={236} />
    <sprite name="got" node={self.got} src={art('seal-claimed')} scale={0.8} x={236} />
  </Card>
));

export default view(PgRole, (self) => (
  <BigPage name="PgRole" grows="list">
    <CardTop self={self} face="life" vista="heaven" title="主角光环">
      <Privileges lines={self.lines} />
      <node name="title" node={self.title} x={110} y={-122} />
    </CardTop>
    <Row>
      <Offer self={self} width={490} height={232} note="另赠专属称号，全部特权永久有效" />
      <DayCell tall node={self.cell} />
    </Row>
    <Heading text="成长奖励" />
    <VirtualList ref={self.list} render={self.renderTask} item={growth} size={[BIG.width, 366]} />
  </BigPage>
));
