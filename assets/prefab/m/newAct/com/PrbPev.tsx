import { Card, COLOR, Rich, Row, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { PrbPev } from '#s/m/newAct/com/v/odds/PrbPev';

const line = (
  <Card size={[524, 88]}>
    <Row name="prize" height={70} gap={17} anchor={[0, 0.5]} x={-247}>
      <ItemCell name="cell" side={70} />
      <Rich name="name" fontSize={24} />
    </Row>
    <Rich name="chance" fontSize={24} color={COLOR.greenInk} align="right" x={236} />
  </Card>
);

export default view(PrbPev, (self) => (
  <Popup self={self} name="PrbPev" size={[600, 820]} title="概率公示">
    <VirtualList
      ref={self.list}
      render={self.renderLine}
      item={line}
      size={[540, 690]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
    <Text ref={self.note} role="caption" text="以上为单次抽取获得各奖励的概率" />
  </Popup>
));
