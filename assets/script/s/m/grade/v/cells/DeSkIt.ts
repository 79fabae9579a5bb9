import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { SkItem } from '#s/com/v/SkItem';
import { canRaiseSkill } from '../../lineState';
import type { SkillData } from '../../records';

const FRAME_QUALITY = 3;

/** One skill slot of a line or of a spirit companion. Whoever holds it takes its taps. */
export class DeSkIt extends CmpBse {
  cell!: SkItem;
  openLb!: Label;
  redNd!: Node;

  stData(skill: SkillData, { level }: { level: number }): void {
    this.draw(skill, skill.lv > 0);
    this.openLb.string = level < skill.openLv ? `${skill.openLv}阶` : '';
    this.redNd.active = canRaiseSkill(skill, level);
  }

  /** The holder sets `redNd`, whose rule is the companion's. */
  stDataZV(skill: SkillData, _companion: object, isGrey = false): void {
    this.draw(skill, skill.lv > 0 && !isGrey);
    this.openLb.string = '';
    this.redNd.active = false;
  }

  private draw({ name, icon, lv }: SkillData, Active: boolean): void {
    this.cell.fill({ Name: name, Icon: icon, Level: lv, Quality: FRAME_QUALITY, Active });
  }
}
