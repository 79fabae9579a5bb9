import type { Label, Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { setSprite } from '#m/uts/sprites';
import { inBrown } from '#m/uts/tints';
import { XLSLN } from '../XLSLN';

/** One blessing on offer. */
export class XLBuff extends CmpBse {
  skillSp!: Sprite;
  title!: Label;
  richTxt!: RichText;
  sltMark!: Node;

  private pick: (() => void) | null = null;

  setDt(cpId: number, skillId: number, chosen: number): void {
    const skill = Config.I.Cfg_Skill_Data[skillId];
    this.node.active = Boolean(skill);
    if (!skill) return;
    setSprite(this.skillSp, `i/m/sklIcn/sklIcn/${skill.SkillIconID}`);
    this.title.string = skill.SkillName;
    this.richTxt.string = inBrown(skill.SkillDesc);
    this.sltMark.active = skillId === chosen;
    this.pick = chosen ? null : () => XLSLN.I.sltBuff(cpId, skillId);
  }

  choose(): void {
    if (this.pick) MsgBox.Ask(`是否选择【${this.title.string}】`, this.pick, { cross: true });
  }
}
