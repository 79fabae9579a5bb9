/*
 * Shows battle reports in one list that serves both tabs.
 */
import { BigPage, Card, Tabs, Text, VirtualList, view } from '#kit';
import { ZSMyRt } from '#s/m/newAct/zszz/v/knock/ZSMyRt';
import row from './com/ZSMyRI';

/**
 * The order of refs has to follow texts: tabs[0] is the points race, tabs[1] the knockout. The
 * text for an empty list starts inactive.
 */
export default view(ZSMyRt, (self) => (
  <BigPage name="ZSMyRt" grows="list" gap={10}>
    <Tabs texts={['积分赛', '淘汰赛']} refs={[self.tabs[0], self.tabs[1]]} tabWidth={190} onChange={self.onTab} />
    <VirtualList
      ref={self.sv}
      render={self.renderRow}
      item={row}
      size={[652, 936]}
      gap={6}
      inset={8}
      ground={<Card deep />}
    >
      <Text node={self.empty} role="heading" text="暂无战报" active={false} />
    </VirtualList>
  </BigPage>
));
