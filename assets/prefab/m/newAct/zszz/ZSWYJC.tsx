/*
 * Puts this round's pairings and the player's own bets into one list, with the coins held and a
 * way to the statistics below.
 */
import { Btn, Card, DialogPage, Row, Tabs, Text, VirtualList, view } from '#kit';
import { ZSWYJC } from '#s/m/newAct/zszz/v/bet/ZSWYJC';
import row from './com/ZSJCIt';

/**
 * Both tabs use the same row view, which holds a layout for each case. The empty text starts
 * inactive, and onTab is the one link between the tabs and self.
 */
export default view(ZSWYJC, (self) => (
  <DialogPage name="ZSWYJC" size={[650, 788]} gap={8}>
    <Tabs texts={['本轮对阵', '我的竞猜']} tabWidth={180} onChange={self.onTab} />
    <Text ref={self.note} />
    <VirtualList
      ref={self.sv}
      render={self.renderRow}
      item={row}
      size={[590, 530]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    >
      <Text node={self.empty} role="heading" text="暂无竞猜" active={false} />
    </VirtualList>
    <Row gap={12} height={50}>
      <sprite src="i/m/bag/itIcon/88_h" />
      <Text ref={self.coins} role="number" fontSize={24} />
      <Btn name="BtnTj" form="s" tone="paper" width={150} text="竞猜统计" onTap={self.openStatistics} />
    </Row>
  </DialogPage>
));
