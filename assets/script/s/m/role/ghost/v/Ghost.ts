import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { showDarkRainBow } from '#m/uts/rainbow';
import { CEquipN } from '#s/com/equip/CEquipN';
import { SkItem } from '#s/com/v/SkItem';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { ZORVAN_SKINS } from '#s/m/grade/lines';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SkinFn } from '#s/m/skin/ids';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { canActivate, canDevour, canWearAny, checkSkillRedDot, hasSkinChance, isDressed, needsCare } from '../chances';
import { GhostM } from '../GhostM';
import { GhostN } from '../GhostN';
import type { GhtTop } from './GhtTop';

const RULES = 20124;
const BADGE_AT = { x: 30, y: 30 };
const SKILL_QUALITY = 4;

/** The companion tab of the role window, from which all the companion's other windows open. */
export class Ghost extends CmpBse {
  equipsNode!: GhtTop;
  skillCells: Node[] = [];
  nodeLvUp!: Node;
  nodeUpStar!: Node;
  nodeUpWarpon!: Node;
  nodeHuanShen!: Node;
  btnSkin!: Node;
  btnMed!: Node;
  oneKey!: Node;
  batStatus!: Node;
  inBattle!: Node;
  btnActive!: Node;
  /** The skin's skill: its own, and what it lends the role. */
  skinSkills: Node[] = [];

  private get zvID(): number {
    return GhostM.I.currIdx + 1;
  }

  private get isActive(): boolean {
    return GhostM.I.currZVNData().Zorvan.Unlock > 0;
  }

  /** The transformable skin, while it is shown in its transformed form. */
  private get curDt(): SInfo | undefined {
    const skin = GhostM.I.transformSkin();
    return skin && GhostM.I.gSkinIsHuan(skin.id) ? skin : undefined;
  }

  override start(): void {
    RedDot.Add(RId.Red_ZV_SJ1, this.nodeLvUp, BADGE_AT);
    RedDot.Add(RId.Red_ZV_HCSX, this.nodeUpStar, BADGE_AT);
    RedDot.Add(RId.Red_ZV_LW1, this.nodeUpWarpon, BADGE_AT);
    RedDot.Add(RId.Red_ZV_HS, this.nodeHuanShen, BADGE_AT);
    for (const [at, cell] of this.skillCells.entries()) UIMgr.I.clk(cell, () => this.showSkill(at), this);
    for (const [at, button] of this.skinSkills.entries()) UIMgr.I.clk(button, () => this.showSkinSkill(at + 1), this);
    this.equipsNode.open(needsCare, () => this.onRoleClick());
  }

  onRoleClick(): void {
    const { zvID: id, isActive } = this;
    const isInBattle = GhostM.I.zvNetData.BattleId === id;
    this.btnActive.active = !isActive;
    this.oneKey.active = isActive;
    this.batStatus.active = isActive && !isInBattle;
    this.inBattle.active = isInBattle;
    RedDot.add1(this.btnActive, null, canActivate(id));
    RedDot.add1(this.oneKey, null, canWearAny(id));
    RedDot.add1(this.btnMed, BADGE_AT, canDevour(id));
    RedDot.add1(this.btnSkin, BADGE_AT, hasSkinChance(id));
    this.drawSkills();
    this.drawSkinSkills();
  }

  activate(): void {
    const limit = GhostM.I.gUnlockLimit(this.zvID - 1);
    if (limit) MsgToast.Show(limit);
    else GhostN.I.activate(this.zvID);
  }

  wearAll(): void {
    const { FuncId, ObjId } = GhostM.I.currZVNData().Zorvan;
    CEquipN.I.cOKWear(FuncId, ObjId);
  }

  toBattle(): void {
    if (isDressed(this.zvID)) GhostN.I.sendToBattle(this.zvID);
    else MsgToast.Show('穿戴齐所有装备方可出战');
  }

  showPills(): void {
    const { zvID: id } = this;
    const title = Config.I.GetCfgItem(Config.I.Cfg_Zorvan_Data[id]?.Devour ?? 0)?.Name;
    if (this.isActive) Views.DeLiaS.Show(FuncType.Zorvan, title, { eat: (count) => GhostN.I.devour(id, count) });
    else MsgToast.Show('Zorvan激活后方可吞噬灵丹');
  }

  showLevels(): void {
    Views.GhtLv.Show();
  }

  showStars(): void {
    Views.GhtUp.Show();
  }

  showWeapon(): void {
    Views.GhtWep.Show();
  }

  showSkins(): void {
    Views.GhostSkin.Show(this.zvID - 1);
  }

  showTransform(): void {
    if (OpenLmtM.CalcLimit(SkinFn.companionTransform)) Views.GhtGod.Show();
  }

  showRules(): void {
    Views.Resume.ShowId(RULES);
  }

  private showSkill(index: number): void {
    if (this.isActive) Views.DegSkl.Show(GradeM.I.gGUpDataZV(GhostM.I.currZVNData()), index);
    else MsgToast.Show(`请先激活${Config.I.Cfg_Zorvan_Data[this.zvID]?.Name}`);
  }

  private skinSkill() {
    const line = this.curDt?.goldCInfo;
    return line && SkinM.I.gFairyMarsNorSkill(line, ZORVAN_SKINS[this.zvID - 1]);
  }

  private showSkinSkill(side: number): void {
    const skill = this.skinSkill();
    const skin = this.curDt;
    if (skill && skin) Views.GhtSkilTip.Show(skill, skin, ZORVAN_SKINS[this.zvID - 1], side);
  }

  private drawSkills(): void {
    const skills = GradeM.I.gSkilInfZV(GhostM.I.currZVNData());
    for (const [at, cell] of this.skillCells.entries()) {
      cell.active = at in skills;
      if (!cell.active) continue;
      const { name, icon, lv } = skills[at];
      cell.need('SkItem', SkItem).fill({ Name: name, Icon: icon, Level: lv, Quality: SKILL_QUALITY, Active: lv > 0 });
      RedDot.add1(cell, null, checkSkillRedDot(this.zvID, at + 1));
    }
  }

  private drawSkinSkills(): void {
    const skill = this.skinSkill();
    for (const [at, button] of this.skinSkills.entries()) {
      button.active = Boolean(skill?.curIcon);
      if (!skill) continue;
      button
        .need('skill/SkItem', SkItem)
        .fill({ Icon: skill.curIcon, Quality: skill.qua, Level: skill.curLv, Lock: !skill.state });
      showDarkRainBow((at ? '融灵·' : '') + skill.name, button.need('caption', Label), skill.qua);
    }
  }
}
