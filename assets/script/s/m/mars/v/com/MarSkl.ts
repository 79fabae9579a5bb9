import type { Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { MarsSkinSkillData } from '#s/m/grade/records';
import type { SkinsExtData } from '#types/proto';

/** The icon of a war god's skill. */
export class MarSkl extends CmpBse {
  sp_icon!: Sprite;
  nde_initiA!: Node;
  goldCicon!: Node;

  skillData: MarsSkinSkillData | null = null;
  isCanClick = true;
  goldCInfo: SkinsExtData | null = null;

  upUi(skill: MarsSkinSkillData | null, isCanClick = true, line?: SkinsExtData | null, isActive = true): void {
    if (!skill) return;
    this.skillData = skill;
    this.isCanClick = isCanClick;
    this.goldCInfo = line ?? null;
    setSprite(this.sp_icon, `i/m/sklIcn/sklIcn/${skill.icon}`);
    this.nde_initiA.active = isActive;
    this.goldCicon.active = Boolean(line?.Status);
  }

  showTip(): void {
    if (this.isCanClick && this.skillData) Views.MrSkTp.Show(this.skillData, this.goldCInfo, this.nde_initiA.active);
  }
}
