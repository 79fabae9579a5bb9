import { Column, DialogPage, Line, Row, Text, view } from '#kit';
import { Attrs, Cost, SkillCell } from '#prefab/com/growth';
import { FullMark, MainBtn } from '#prefab/com/skinParts';
import { SWSkil } from '#s/m/newAct/shengW/v/SWSkil';

export default view(
  SWSkil,
  (self) => (
    <DialogPage name="SWSkil" size={[600, 620]} gap={14}>
      <Row height={100} gap={20}>
        <SkillCell ref={self.cell} side={96} />
        <Column width={300} align="start" gap={4}>
          <Text name="skillName" ref={self.skillName} role="heading" fontSize={30} />
          <Text name="state" ref={self.state} role="number" />
        </Column>
      </Row>
      <Text name="effect" ref={self.effect} role="body" width={500} />
      <Line width={500} />
      <Attrs ref={self.attrs} width={520} />
      <FullMark node={self.full} text="已满级" scale={0.8} />
      <Text name="locked" ref={self.locked} role="caption" />
      <Cost ref={self.cost} />
      <MainBtn name="btn" node={self.btn} label={{ ref: self.word }} onTap={self.onRaise} />
    </DialogPage>
  ),
  { title: '圣痕技能' },
);
