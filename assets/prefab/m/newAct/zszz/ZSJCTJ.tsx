/*
 * Lists settled bets in a popup and gives their total on a line below.
 */
import { Card, Row, Text, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { ZSJCTJ } from '#s/m/newAct/zszz/v/bet/ZSJCTJ';
import row from './com/ZSJCTI';

/**
 * Neither nodeZw nor nodeInfo starts inactive here, so hiding the empty-list text or the total
 * line is up to self.
 */
export default view(ZSJCTJ, (self) => (
  <Popup self={self} name="ZSJCTJ" size={[600, 660]} title="竞猜统计">
    <VirtualList
      ref={self.sv}
      render={self.renderRow}
      item={row}
      size={[540, 490]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    >
      <Text name="nodeZw" node={self.nodeZw} role="heading" text="暂无已揭晓的竞猜" />
    </VirtualList>
    <Row name="nodeInfo" node={self.nodeInfo} gap={8} height={40}>
      <Text text="累计收益" fontSize={24} />
      <sprite name="spr_goal" src="i/m/bag/itIcon/88_h" />
      <Text ref={self.lab_goalNum} role="number" fontSize={26} />
    </Row>
  </Popup>
));
