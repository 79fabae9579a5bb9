import { BIG, BigPage, Card, Row, Strip, Text, VirtualList, view } from '#kit';
import { XBExch } from '#s/m/newAct/fndBao/v/window/XBExch';
import row from '../fndXan/com/XBDhIt';
import { HuntTabs } from './tabs';

export default view(XBExch, (self) => (
  <BigPage name="XBExch" grows="list">
    <HuntTabs ref={self.tabs} />
    <Strip name="held" size={[BIG.width, 50]}>
      <Row gap={12} height={40}>
        <Text ref={self.scoreName} fontSize={24} />
        <Text name="score" ref={self.scoreText} role="number" fontSize={27} text="0" />
      </Row>
    </Strip>
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={row}
      size={[BIG.width, 860]}
      gap={6}
      inset={10}
      ground={<Card deep />}
    />
  </BigPage>
));
