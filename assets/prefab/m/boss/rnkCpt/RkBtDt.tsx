import { Btn, Card, DialogPage, Row, Text, VirtualList, view } from '#kit';
import { RkBtDt } from '#s/m/boss/rnkCpt/v/RkBtDt';
import row from './com/RkBtDI';

export default view(RkBtDt, (self) => (
  <DialogPage name="RkBtDt" size={[650, 760]}>
    <Row height={50}>
      <Text role="heading" text="总伤害" fontSize={32} />
      <Text name="total" ref={self.total} role="number" fontSize={32} />
    </Row>
    <VirtualList
      ref={self.list}
      render={self.renderUnit}
      item={row}
      size={[590, 520]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
    <Btn name="btnReplay" form="l" text="战斗回放" onTap={self.replay} />
  </DialogPage>
));
