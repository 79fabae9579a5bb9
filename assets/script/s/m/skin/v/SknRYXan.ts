import type { Node } from '#engine';
import { Views } from '#m/ui/Views';
import type { SkItem } from '#s/com/v/SkItem';
import { SKINTYPE } from '../kinds';
import { SkinM } from '../SkinM';
import type { SkinSuitInfo } from '../SkinSuitInfo';
import { SknXan } from './SknXan';

function skillAt({ id }: SkinSuitInfo, level: number) {
  const cell = SkinM.I.gSkillInfo(id, level, SKINTYPE.RYXZ).at(0);
  return cell && { ...cell, Desc: SkinM.I.GInfoTheSkillInfo(id, level, SKINTYPE.RYXZ).at(0) ?? '' };
}

/** The second line of immortal outfits, whose levels also raise a skill. */
export class SknRYXan extends SknXan {
  SX_skill!: Node;
  skillCell!: SkItem;

  showSkill(): void {
    const suit = this.curD;
    const skill = suit && skillAt(suit, suit.lvStar);
    if (!suit || !skill) return;
    const next = skillAt(suit, suit.lvStar + 1);
    const text = next ? `${skill.Desc}\n\n下级效果（Lv.${next.Level}）：${next.Desc}` : skill.Desc;
    const shown = { icon: skill.Icon, name: skill.Name, lv: Number(skill.Level), skillID: skill.Id };
    Views.CSkTp1.Show(shown, '仙装技能', true, text);
  }

  protected override promiseOf(suit: SkinSuitInfo): string {
    return SkinM.I.GInfoTheSkillInfo(suit.id, suit.lvStar, SKINTYPE.RYXZ, true).join('\n');
  }

  protected override drawLevel(suit: SkinSuitInfo): void {
    super.drawLevel(suit);
    const skill = skillAt(suit, suit.lvStar);
    this.SX_skill.active = Boolean(skill);
    if (skill) this.skillCell.fill(skill);
  }
}
