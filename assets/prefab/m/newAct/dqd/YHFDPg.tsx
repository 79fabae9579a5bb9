import { art, BIG, BigPage, Card, COLOR, Plate, Row, Strip, Text, tappable, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { YHFDIt } from '#s/m/newAct/dqd/v/bag/YHFDIt';
import { YHFDPg } from '#s/m/newAct/dqd/v/bag/YHFDPg';

const bag = view(YHFDIt, (self) =>
  tappable(
    <Card name="YHFDIt" size={[318, 352]}>
      <Strip size={[294, 42]} y={146} />
      <Text name="bagName" ref={self.nameLab} role="name" color={COLOR.text} size={[284, 36]} y={146} />
      <sprite src={art('rays')} color="#ffe08a" size={[270, 230]} opacity={120} y={22} />
      <sprite name="bagSp" ref={self.bagSp} size={[180, 180]} y={26} />
      <Plate size={[150, 32]} y={-78}>
        <Text name="limit" ref={self.limitLab} role="light" fontSize={18} />
      </Plate>
      <sprite name="price" src={art('button-amber-m-up')} size={[220, 58]} y={-130}>
        <Row gap={4} height={40} y={3}>
          <sprite ref={self.costSp} size={[36, 36]} />
          <Text ref={self.costLab} role="number" fontSize={26} color="#7c3408" />
        </Row>
      </sprite>
    </Card>,
  ),
);

export default view(YHFDPg, (self) => (
  <BigPage name="YHFDPg" grows="list" gap={8}>
    <ActivityHead ref={self.head} src="i/m/newAct/banner/fair-bags" />
    <VirtualList
      name="list"
      ref={self.list}
      render={self.renderBag}
      item={bag}
      lanes={2}
      stretch={0.35}
      laneGap={14}
      gap={10}
      size={[BIG.width, 740]}
    />
  </BigPage>
));
