/*
 * Shows one skill in a dialog with its cell, name, state and effect, filled by `BsAwST`.
 */
import { Card, DialogPage, Heading, Rich, Text, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { BsAwST } from '#s/m/role/beast/v/BsAwST';

/**
 * The caption that five worn pieces activate the skill is fixed text, so it has to be changed here
 * if the rule changes.
 */
export default view(BsAwST, (self) => (
  <DialogPage size={[650, 480]}>
    <Card name="head" size={[590, 140]}>
      <SkillCell ref={self.cell} side={104} x={-216} />
      <Text ref={self.tName} role="name" fontSize={30} align="left" x={-140} y={24} />
      <Text ref={self.tState} role="name" align="left" x={-140} y={-24} />
    </Card>
    <Heading text="技能效果" line={180} />
    <Card deep size={[590, 120]}>
      <Rich ref={self.tEffect} width={540} />
    </Card>
    <Text role="caption" text="穿戴全部5件装备后激活" />
  </DialogPage>
));
