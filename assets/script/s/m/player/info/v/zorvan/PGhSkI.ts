import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setState } from '#m/uts/sprites';
import type { CompanionRecord, SkillData } from '#s/m/grade/records';
import { SkillIcon } from '#s/uts/SkillIcon';
import { PInfoM } from '../../PInfoM';

export interface CompanionGrade {
  type: number;
  ZVInfo?: CompanionRecord;
}

const WEAPON_PART = 5;

/** A skill of another player's spirit companion, in its window. */
export class PGhSkI extends CmpBse {
  skBg!: Sprite;
  iconBg!: Sprite;
  levlNd!: Node;
  levlLb!: Label;

  stDataZV(skill: SkillData | undefined, gradeD: CompanionGrade | undefined, isLocked = false): void {
    this.node.active = Boolean(skill && gradeD);
    if (!skill || !gradeD) return;
    const { Skills, LWSkill } = PInfoM.I.currZVNData();
    const record = skill.part === WEAPON_PART ? LWSkill[0] : Skills[skill.part - 1];
    this.levlNd.active = !isLocked && Boolean(record?.Unlock);
    this.levlLb.string = String(skill.lv);
    SkillIcon.I.setSprite(skill.icon, this.iconBg);
    for (const sprite of [this.skBg, this.iconBg]) setState(sprite, !this.levlNd.active);
  }
}
