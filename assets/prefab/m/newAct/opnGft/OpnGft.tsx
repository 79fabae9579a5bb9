import { art, BIG, BigPage, Btn, Card, COLOR, Picture, Rich, Row, Text, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OGFIt } from '#s/m/newAct/opnGft/v/OGFIt';
import { OpnGft } from '#s/m/newAct/opnGft/v/OpnGft';

const SIDE = { x: 222, y: -62 };

const pack = view(OGFIt, (self) => (
  <Card name="OGFIt" size={[BIG.width, 238]}>
    <Picture src="i/com/vista/festival" size={[170, 214]} x={-229}>
      <sprite src={art('rays')} color={COLOR.gold} size={[170, 170]} y={12} />
      <sprite name="box" ref={self.SprTit} size={[110, 110]} y={12} />
      <sprite name="word" ref={self.SprLab} y={-76} />
    </Picture>
    <Text name="title" ref={self.title} role="name" fontSize={26} align="left" x={-130} y={88} />
    <Rich name="limit" ref={self.limit} fontSize={20} align="right" x={308} y={88} />
    <ItemRow node={self.cells} gap={10} anchor={[0, 0.5]} x={-132} y={22} />
    <sprite name="discount" src={art('tag')} size={[72, 34]} x={-96} y={-62}>
      <Text ref={self.discount} role="count" fontSize={20} />
    </sprite>
    <Btn name="buy" node={self.buyBtn} width={160} {...SIDE} onTap={self.buy}>
      <Row gap={4} height={40} y={2}>
        <sprite ref={self.costIcon} size={[34, 34]} />
        <Text ref={self.price} role="number" fontSize={26} color="#7c3408" />
      </Row>
    </Btn>
    <sprite name="soldOut" node={self.soldOut} src="i/m/newAct/com/sold-out" {...SIDE} scale={0.8} />
    <Text name="condition" ref={self.condition} fontSize={21} color={COLOR.red} size={[170, 56]} {...SIDE} />
  </Card>
));

export default view(OpnGft, (self) => (
  <BigPage name="OpnGft" grows="list">
    <ActivityHead ref={self.head} src="i/m/newAct/banner/opening-gift" />
    <VirtualList
      name="list"
      ref={self.list}
      render={self.renderPack}
      item={pack}
      stretch={0.35}
      size={[BIG.width, 748]}
    />
  </BigPage>
));
