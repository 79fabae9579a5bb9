import { Label, type Node, type RichText } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { String2Item } from '#m/uts/itemTexts';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { SkItem } from '#s/com/v/SkItem';
import { GradeM } from '#s/m/grade/GradeM';
import { RedDot } from '#s/m/redDot/RedDot';
import { SkillM } from '#s/m/skill/SkillM';
import { canRaiseWeapon, checkSkillRedDot, hasWeaponChance, hasWeaponSkinChance } from '../../chances';
import { GhostM } from '../../GhostM';
import { GhostN } from '../../GhostN';
import { weaponLevelRow, weaponRow } from '../../rows';
import type { GhtTop } from '../GhtTop';

const WEAPON_SKILL = -1;
const SKILL_QUALITY = 5;

/** The spirit weapon: activate it, raise it, and reach its skill and its skins. */
export class GhtWep extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<GhtWep>({ prefabName: 'p/m/role/GhtWep' });
  }

  equipsNode!: GhtTop;
  level!: Label;
  attrs!: AttrBlock;
  skill!: Node;
  skillName!: Label;
  skillDesc!: RichText;
  btnSkin!: Node;
  cost!: CostRow;
  btnUp!: Node;
  nodeMax!: Node;

  private get zvID(): number {
    return GhostM.I.currIdx + 1;
  }

  /** What keeps the weapon from being activated, in words. */
  private get limit(): string {
    const needed = weaponRow(this.zvID)?.NeedLevel ?? 0;
    return GhostM.I.currZVNData().Zorvan.Level < needed ? `Zorvan达到${needed}级可激活` : '';
  }

  override init(): void {
    this.equipsNode.open(hasWeaponChance, () => this.draw());
  }

  raise(): void {
    if (this.limit) MsgToast.Show(this.limit);
    else if (this.cost.ensure()) GhostN.I.raiseWeapon(this.zvID, weaponRow(this.zvID)?.Id ?? 0);
  }

  showSkill(): void {
    Views.DegSkl.Show(GradeM.I.gGUpDataZV(GhostM.I.currZVNData()), WEAPON_SKILL);
  }

  showSkins(): void {
    Views.GhtWepSkin.Show(this.zvID - 1);
  }

  private draw(): void {
    const { zvID: id } = this;
    const record = GhostM.I.currZVNData();
    const { Level, Unlock } = record.LingWu;
    const [now, next] = [Level, Level + 1].map((level) => weaponLevelRow(weaponRow(id)?.Id ?? 0, level));
    this.level.string = Unlock ? `灵武${Level}阶` : this.limit || '灵武未激活';
    this.attrs.show(now && AttrModel.GetAttribute(now.AttrId), next && AttrModel.GetAttribute(next.AttrId));
    this.nodeMax.active = !next;
    this.cost.node.active = this.btnUp.active = Boolean(next);
    if (next) this.cost.setData(String2Item(next.CostItem).id, String2Item(next.CostItem).num);
    this.btnUp.need('Label', Label).string = Unlock ? '升阶' : '激活';
    RedDot.add1(this.btnUp, null, canRaiseWeapon(id));
    RedDot.add1(this.btnSkin, null, hasWeaponSkinChance(id));
    RedDot.add1(this.skill, null, checkSkillRedDot(id, 0));
    for (const { name, icon, lv, skillID } of GradeM.I.gSkilInfZVLW(record)) {
      this.skill.need('SkItem', SkItem).fill({ Icon: icon, Level: lv, Quality: SKILL_QUALITY, Active: lv > 0 });
      this.skillName.string = name;
      this.skillDesc.string = SkillM.I.gDescZV(skillID, Math.max(lv, 1));
    }
  }
}
