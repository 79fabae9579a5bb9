/*
 * Shows one bounty task and lets the player pick the partners to send on it. The slots and the
 * candidate list come from shared parts that take the whole `self`, so this controller must offer
 * the bindings they name. Picks can be cleared, filled in one tap or submitted from the bottom
 * row.
 */
import { Btn, Card, DialogPage, Heading, Rich, Row, Tabs, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OfDspPn } from '#s/m/sect/offRwd/v/OfDspPn';
import { Candidates, Slots } from './parts';

/**
 * Prize rows are anchored at their left edge, so extra prizes extend to the right without shifting
 * the first. The owner tabs here are separate from the kind tabs inside `Candidates`; the list
 * depends on both choices.
 */
export default view(OfDspPn, (self) => (
  <DialogPage name="OfDspPn" size={[690, 1010]} gap={10}>
    <Heading label={{ ref: self.taskName }} />
    <Text ref={self.taskText} role="caption" fontSize={20} />
    <Card size={[630, 180]}>
      <Text text="奖励" align="left" x={-296} y={40} />
      <ItemRow node={self.prizes} side={72} gap={8} anchor={[0, 0.5]} x={-236} y={40} />
      <node name="OfRRIt" node={self.fatePrizes} y={40}>
        <Text text="缘分奖励" align="left" x={40} />
        <ItemRow side={72} gap={8} anchor={[0, 0.5]} x={140} />
      </node>
      <Text text="条件" align="left" x={-296} y={-42} />
      <Rich ref={self.conditions} fontSize={20} lineHeight={28} align="left" x={-236} y={-42} />
      <Text text="缘分" align="left" x={40} y={-42} />
      <Rich ref={self.fate} fontSize={20} align="left" x={100} y={-42} />
    </Card>
    <Slots self={self} />
    <Tabs name="owners" texts={['我的伙伴', '同门协助']} tabWidth={272} onChange={self.chooseOwner} />
    <Candidates self={self} height={320} />
    <Row gap={26}>
      <Btn name="reset" tone="paper" text="重置" onTap={self.resetTP} />
      <Btn name="fill" tone="jade" text="一键上阵" onTap={self.refTP} />
      <Btn name="submit" text="开始任务" onTap={self.submit} />
    </Row>
  </DialogPage>
));
