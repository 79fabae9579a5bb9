/*
 * Shows the player's team as a grid of unitCell cards, with buttons to revive all and to replace
 * partners.
 */
import { Btn, Card, DialogPage, Picture, Row, VirtualList, view } from '#kit';
import { XLTeam } from '#s/m/fuBen/xlsl/v/XLTeam';
import { unitCell } from './unit';

/**
 * Three cells of 184 take 552 of the 574 left inside the insets, so a wider cell would soon
 * overfill the lanes.
 */
export default view(XLTeam, (self) => (
  <DialogPage name="XLTeam" size={[650, 824]}>
    <Picture src="i/com/vista/jade" size={[590, 140]} />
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
