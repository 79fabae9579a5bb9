/*
 * Shows the skill dialog of an advancement line. SkillRow and SkillFoot take the whole self and
 * bind the choice of skill, cost and buttons on it, while this layout binds the texts between
 * them. A tap on a skill runs onClickSkill, and either foot button runs onLevelUp.
 */
import { Card, COLOR, Column, DialogPage, Heading, Rich, Text, view } from '#kit';
import { DegSkl } from '#s/m/grade/v/skills/DegSkl';
import { SkillFoot, SkillRow } from './skillDialog';

/**
 * nextBlock wraps the next effect with its heading, so both disappear together.
 */
export default view(DegSkl, (self) => (
  <DialogPage name="DegSkl" size={[650, 772]}>
    <SkillRow self={self} src="i/com/top/moon" height={170} />
    <Card size={[590, 340]}>
      <Column name="effects" size={[550, 320]} justify="center" gap={12}>
        <Text name="txtName" ref={self.txtName} role="name" fontSize={30} />
        <Rich name="txtNameDesc" ref={self.txtNameDesc} width={540} fontSize={20} />
        <Heading line={160} label={{ ref: self.txtCurrEffectTitle }} />
        <Rich name="txtCurrEffect" ref={self.txtCurrEffect} width={540} fontSize={23} />
        <Column name="next" node={self.nextBlock} width={550} gap={12}>
          <Heading line={160} label={{ ref: self.txtNextEffectTitle }} />
          <Rich name="txtNextEffect" ref={self.txtNextEffect} width={540} fontSize={23} />
        </Column>
      </Column>
    </Card>
    <SkillFoot self={self} height={140}>
      <Text name="richTips" ref={self.richTips} color={COLOR.red} />
    </SkillFoot>
  </DialogPage>
));
