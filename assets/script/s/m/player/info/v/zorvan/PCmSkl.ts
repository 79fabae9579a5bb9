import type { Label, RichText } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { stringOutput } from '#m/uts/texts';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { SkillData } from '#s/m/grade/records';
import { SkillOwner } from '#s/m/role/ghost/ids';
import { PInfoM } from '../../PInfoM';
import { companionSkills } from './companionSkills';
import type { CompanionGrade, PGhSkI } from './PGhSkI';

export const WEAPON_SKILL = -1;

/** The skills of another player's spirit companion, or that of its weapon, with the effect of one of them. */
export class PCmSkl extends WinSm<WinFS1> {
  static Show(gradeD: CompanionGrade, part: number): void {
    const title = part === WEAPON_SKILL ? '灵武技能' : 'Zorvan技能';
    UIMgr.I.showWinFSmall1<PCmSkl>({ prefabName: 'p/m/player/info/PCmSkl', title }, gradeD, part);
  }

  btn_skills: PGhSkI[] = [];
  txtName!: Label;
  txtNameDesc!: RichText;
  txtCurrEffectTitle!: Label;
  txtCurrEffect!: RichText;
  txtLimit!: RichText;

  part = 0;
  isWep = false;
  skilinfo: SkillData[] = [];

  override onShow([gradeD, part]: [CompanionGrade, number]): void {
    this.isWep = part === WEAPON_SKILL;
    this.part = Math.max(part, 0);
    if (!gradeD.ZVInfo) return;
    const model = PInfoM.T(gradeD.type);
    this.skilinfo = this.isWep ? model.gSkilInfZVLW(gradeD.ZVInfo) : model.gSkilInfZV(gradeD.ZVInfo);
    for (const [at, button] of this.btn_skills.entries()) button.stDataZV(this.skilinfo[at], gradeD);
    const skill = this.skilinfo[this.part];
    if (skill) this.describe(skill);
  }

  private describe({ name, skillID, lv, attr, nAttr }: SkillData): void {
    const { row, record } = companionSkills(this.isWep ? SkillOwner.weapon : SkillOwner.companion)[this.part];
    const isUnlocked = record?.Unlock === 1;
    const colour = PInfoM.I.currZVNData().Zorvan.Level < row.Unlock ? '#F91802' : '#12A710';
    const limit = row.Unlock
      ? stringOutput(`Zorvan等级达到${row.Unlock}级`, colour)
      : stringOutput('需灵武等级达到1阶', '#ff1122');
    this.txtName.string = name;
    this.txtNameDesc.string = PInfoM.I.gDescZV(skillID, lv + 1);
    this.txtCurrEffect.string = AttrModel.GetColorStr(isUnlocked ? attr : nAttr, 1, '  ', '#8D4A2C', '#12a710');
    if (isUnlocked) this.txtCurrEffectTitle.string = '当前效果';
    this.txtLimit.string = isUnlocked ? '' : limit;
  }
}
