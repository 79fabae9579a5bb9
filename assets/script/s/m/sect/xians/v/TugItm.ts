import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { SkillIcon, SkillIconType } from '#s/uts/SkillIcon';
import { skillCalls } from '../../badges';
import { SectM } from '../../SectM';

/** One sect skill in its slot. */
export class TugItm extends CmpBse {
  icon!: Sprite;
  title!: Label;
  levelBox!: Node;
  level!: Label;
  red!: Node;

  setData(skill?: { I: number; L: number }): void {
    const row = skill && SectM.I.getSCD(skill.I);
    if (!row) return;
    this.title.string = row.Name;
    SkillIcon.I.setSprite(row.SkillIcon, this.icon, '', SkillIconType.GangSkill);
    this.icon.grey = !skill.L;
    this.levelBox.active = skill.L > 0;
    this.level.string = skill.L;
    this.red.active = skillCalls(skill.I);
  }
}
