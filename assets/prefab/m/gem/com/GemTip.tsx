/*
 * Describes a treasure in a popup with its skill, its growth goals and a button that claims their
 * rewards together. The goals run through a virtual list, where self.renderTask serves the task
 * cells.
 */
import { Btn, Plate, Row, Text, VirtualList, view } from '#kit';
import { FACT, Popup, Section, TEXT_WIDTH, TITLE } from '#prefab/com/bag/popupParts';
import { GemTIt } from '#s/m/gem/v/GemTIt';
import { GemTip } from '#s/m/gem/v/GemTip';
import { SkillLine, TreasureHead } from '../parts';

/**
 * The row lays out text, icon and text one after another from the left edge, so the icon follows
 * however long Label1 gets. The state is aligned to the right edge instead.
 */
const task = view(GemTIt, (self) => (
  <Plate name="GemTIt" size={[TEXT_WIDTH, 52]}>
    <Row anchor={[0, 0.5]} x={-242} height={36} gap={4}>
      <Text {...FACT} ref={self.Label1} />
      <sprite name="icon" ref={self.icon} size={[34, 34]} />
      <Text {...FACT} ref={self.Label2} />
    </Row>
    <Text {...FACT} name="state" ref={self.Label3} align="right" x={242} />
  </Plate>
));

/**
 * Passing figureName lets the view reword the caption before the figure, which otherwise reads 战力.
 */
export default view(GemTip, (self) => (
  <Popup self={self}>
    <TreasureHead self={self} figureName={self.figureName}>
      <Text {...FACT} ref={self.standing} />
    </TreasureHead>
    <Section>
      <Text {...TITLE} text="【宝物技能】" />
      <SkillLine self={self} />
      <Text {...TITLE} text="【成长目标】" />
      <VirtualList ref={self.list} render={self.renderTask} item={task} size={[TEXT_WIDTH, 380]} gap={6} />
    </Section>
    <Btn name="btnClaim" node={self.btnClaim} form="l" text="一键领取" onTap={self.claim} />
  </Popup>
));
