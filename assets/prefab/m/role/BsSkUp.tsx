/*
 * Lays out the dialog for raising a beast skill, with the skill, its attributes, the cost and the
 * button, bound to `BsSkUp`.
 */
import { Btn, Card, DialogPage, Text, view } from '#kit';
import { Attrs, Cost, SkillCell } from '#prefab/com/growth';
import { BsSkUp } from '#s/m/role/beast/v/BsSkUp';

/**
 * `bUp` and `nFull` have separate nodes, so the button can give way to the text at the top level.
 */
export default view(BsSkUp, (self) => (
  <DialogPage size={[650, 520]}>
    <Card name="head" size={[590, 132]}>
      <SkillCell ref={self.cell} side={100} x={-216} />
      <Text ref={self.tName} role="name" fontSize={28} align="left" x={-140} y={22} />
      <Text ref={self.tEffect} align="left" x={-140} y={-24} />
    </Card>
    <Attrs ref={self.attrs} columns={1} width={590} />
    <Cost ref={self.cost} />
    <Btn name="bUp" node={self.bUp} text="升级" onTap={self.raise} />
    <Text node={self.nFull} role="heading" text="已满级" />
  </DialogPage>
));
