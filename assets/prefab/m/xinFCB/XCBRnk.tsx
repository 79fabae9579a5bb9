import { Card, DialogPage, Rich, Row, Strip, Text, VirtualList, view } from '#kit';
import { XCBRnk } from '#s/m/xinFCB/v/rank/XCBRnk';
import line from './com/XCBRIt';

export default view(XCBRnk, (self) => (
  <DialogPage name="XCBRnk" size={[640, 860]} gap={8}>
    <Strip size={[580, 40]}>
      <Text text="排名" x={-226} />
      <Text text="玩家" x={-10} />
      <Text ref={self.titAttr} x={212} />
    </Strip>
    <VirtualList
      ref={self.list}
      render={self.renderLine}
      item={line}
      size={[580, 610]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
    <Card name="own" size={[580, 64]}>
      <Row gap={10} anchor={[0, 0.5]} x={-266}>
        <Text text="我的排名" />
        <Text ref={self.rankLb} role="number" fontSize={24} />
      </Row>
      <Row gap={10} anchor={[1, 0.5]} x={266}>
        <Text ref={self.zhLb} />
        <Text ref={self.zhanLb} role="number" fontSize={24} />
      </Row>
    </Card>
    <Rich ref={self.descRt} />
  </DialogPage>
));
