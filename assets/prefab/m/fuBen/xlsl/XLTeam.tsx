import { Btn, Card, DialogPage, Picture, Row, Text, VirtualList, view } from '#kit';
import { XLTeam } from '#s/m/fuBen/xlsl/v/XLTeam';
import { unitCell } from './unit';

export default view(XLTeam, (self) => (
  <DialogPage name="XLTeam" size={[650, 824]}>
    <Picture src="i/com/vista/jade" size={[590, 140]}>
      <Text role="title" fontSize={30} text="伙伴的生命会延续到下一关" />
    </Picture>
    <VirtualList
      ref={self.listCpt}
      render={self.renderUnit}
      item={unitCell}
      lanes={3}
      inset={8}
      size={[590, 490]}
      ground={<Card deep />}
    />
    <Row gap={48}>
      <Btn name="cureBtn" text="全体复活" tone="jade" form="l" onTap={self.cure} />
      <Btn name="uptBtn" text="替换伙伴" form="l" onTap={self.replace} />
    </Row>
  </DialogPage>
));
