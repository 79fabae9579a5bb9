/*
 * Shows the dragon souls in a scrolling grid, with a count and a button towards getting more
 * underneath.
 */
import { BigPage, Btn, Card, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { DrgBag } from '#s/m/dragon/v/bag/DrgBag';

/**
 * Five cells of 100 with four gaps of 22 take 588, which leaves room for padding and inset within
 * 652.
 */
export default view(DrgBag, (self) => (
  <BigPage name="DrgBag" grows="list">
    <VirtualList
      ref={self.grid}
      render={self.renderSoul}
      item={<ItemCell named side={100} />}
      lanes={5}
      laneGap={22}
      gap={2}
      padding={8}
      inset={8}
      ground={<Card deep />}
      size={[652, 908]}
    />
    <node name="foot" size={[652, 76]}>
      <Text name="count" ref={self.count} role="number" fontSize={23} align="left" x={-316} />
      <Btn name="wish" form="l" text="获取龙魂" onTap={self.onWish} />
    </node>
  </BigPage>
));
