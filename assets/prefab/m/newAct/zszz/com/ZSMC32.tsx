/*
 * Lists the pairings of one round under a heading that names the stage.
 */
import { BigPage, Card, Heading, Text, VirtualList, view } from '#kit';
import { ZSMC32 } from '#s/m/newAct/zszz/v/knock/ZSMC32';
import row from './ZSM32I';

/**
 * Rows come from ZSM32I and are filled by onRenderList. The text for an empty list starts
 * inactive.
 */
export default view(ZSMC32, (self) => (
  <BigPage name="ZSMC32" grows="list" gap={10}>
    <Heading label={{ ref: self.LabStage }} />
    <VirtualList
      ref={self.SvList}
      render={self.onRenderList}
      item={row}
      size={[652, 950]}
      gap={6}
      inset={8}
      ground={<Card deep />}
    >
      <Text node={self.empty} role="heading" text="本轮对阵尚未产生" active={false} />
    </VirtualList>
  </BigPage>
));
