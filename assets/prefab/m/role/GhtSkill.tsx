/*
 * Lays out the skill dialog for `GhtSkill`: a row of skills, the chosen skill's name and effects,
 * a grid of steps and the foot. The row and the foot receive the whole `self`, so the class must
 * also offer the fields that these shared parts bind.
 */
import { Card, COLOR, Column, DialogPage, Grid, Rich, Text, view } from '#kit';
import { SkillFoot, SkillRow } from '#prefab/m/grade/skillDialog';
import { GhtSkill } from '#s/m/role/ghost/v/skins/GhtSkill';

/**
 * `nextBlock` wraps the next effect with its title, so both go together when there is none. Two
 * steps of 284 and a gap of 4 fill the grid's 572 exactly, so a wider step would break the two
 * columns; two rows take 180 of the card's 196.
 */
export default view(GhtSkill, (self) => (
  <DialogPage name="GhtSkill" size={[650, 905]} gap={10}>
    <SkillRow self={self} src="i/com/top/heaven" height={150} />
    <Card size={[590, 270]}>
      <Column size={[560, 254]} justify="center" gap={10}>
        <Text name="txtName" ref={self.txtName} role="name" fontSize={30} />
        <Rich name="txtNameDesc" ref={self.txtNameDesc} width={550} fontSize={20} />
        <Text ref={self.txtCurrEffectTitle} role="heading" fontSize={24} />
        <Rich name="txtCurrEffect" ref={self.txtCurrEffect} width={550} />
        <Column name="next" node={self.nextBlock} width={550} gap={10}>
          <Text ref={self.txtNextEffectTitle} role="heading" fontSize={24} />
          <Rich name="txtNextEffect" ref={self.txtNextEffect} width={550} />
        </Column>
      </Column>
    </Card>
    <Card deep size={[590, 196]}>
      <Grid name="steps" node={self.steps} width={572} gap={4}>
        <node name="step" size={[284, 88]}>
          <sprite name="icon" size={[58, 58]} x={-108} y={10} />
          <Text name="Label" fontSize={18} x={-108} y={-30} />
          <Rich name="text" align="left" fontSize={19} width={214} x={-72} />
        </node>
      </Grid>
    </Card>
    <SkillFoot self={self} height={170} gap={6}>
      <Text name="richTips" ref={self.richTips} />
      <Text name="skinTip" ref={self.skinTip} fontSize={20} color={COLOR.red} />
    </SkillFoot>
  </DialogPage>
));
