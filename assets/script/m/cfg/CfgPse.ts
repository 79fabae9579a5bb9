import { AiaCfg } from '#m/cfg/AiaCfg';
import { CLIENT_SHOW_TYPE } from '#m/cfg/battleKinds';
import { Config, rowsOf } from '#m/cfg/Config';
import { type FollowerParts, followersOf } from '#m/cfg/followers';
import { FuncID, type GradeSummary, gradeAnimation, gradeTableOf, summarize } from '#m/cfg/gradedSkins';
import { MapCfg, MapID } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import type { AttrName, RoleAttrs } from '#m/mgr/RoleMD';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { lasting } from '#m/uts/single';

export type { FollowerParts } from '#m/cfg/followers';
export { FuncID } from '#m/cfg/gradedSkins';

/** The resource ids of a role's figure; 0 is none. */
export interface RoleParts {
  roleResID: number;
  weaponResID: number;
  horseResID: number;
  circleResID: number;
  wingResID: number;
  titleResID: number[];
  preciousResID: number;
  soulResID: number;
  /** The temporary titles. */
  multTitleResID: string;
  /** A disguise in place of the body. */
  roleResIDJXSC?: number;
  /** The king suit and its wing. */
  taoismResID?: number;
  kingWingResID?: number;
  dragonResID?: number;
}

/** A suit of this type is worn with mount, weapon and wings; any other is a whole figure. */
const CLOTHES_ONLY_SUIT = 2;
const GIRL = 2;
export const NO_GEAR = { horseResID: 0, weaponResID: 0, wingResID: 0, taoismResID: 0, kingWingResID: 0 };

/** Turns what a role wears and shows into the resource ids with which it and its followers are drawn. */
export class CfgPse {
  static get I(): CfgPse {
    return lasting(CfgPse);
  }

  /** For the own role when nobody is named. A user id that is not the own one has nothing to show. */
  getRoleSkinResID(who?: RoleAttrs | number | null): RoleParts {
    const own = RoleM.I;
    if (typeof who !== 'number') return this.partsOf(who ?? own.d);
    return this.partsOf(who === own.userID ? own.d : own.GetUser({ UserId: who }).d);
  }

  getFollowerSkinResID(d?: RoleAttrs | null): FollowerParts[] {
    return followersOf(d ?? RoleM.I.d, this);
  }

  /** Without a job, the own role's sex chooses between a skin's two figures. */
  getTableSkinAnimID(skinId: number, roleId = 0): number {
    if (skinId === AiaCfg.I.vmHorseNum) return skinId;
    const skin = Config.I.Cfg_Skin_Data[skinId];
    return skin ? Number(gtSkId(skin.AnimId, this.getDefaultRoleData(roleId)?.Sex)) || 0 : 0;
  }

  getSuitAkinAnimID(suitId: number, roleId = 0): number {
    const [firstSkin] = numbersOf(Config.I.Cfg_SkinSuit_Data[suitId]?.SkinRequire);
    return firstSkin ? this.getTableSkinAnimID(firstSkin, roleId) : 0;
  }

  getFaZhengAnimID(circleId: number): number {
    return Number(Config.I.Cfg_FaZheng_Data[circleId]?.AnimId) || 0;
  }

  getDefaultRoleData(roleId: number) {
    return Config.I.getJobInfoById(roleId) ?? null;
  }

  getTablePetAnimID(id: number): number {
    return id;
  }

  getTablePetAAnimID(id: number): number {
    return Config.I.GetPetAInfoById(id)?.AnimId ?? 0;
  }

  getDragonAnimID(d: RoleAttrs): number {
    const skinId = d.Show_SL_Skin || Number(Config.I.Cfg_SL_Data[d.SL_Grade]?.AnimId);
    return Number(Config.I.Cfg_Skin_Data[skinId]?.AnimId) || 0;
  }

  readonly gComStaCfg = gradeTableOf;

  gComStaChaMax(skinId: number, funcId: number): GradeSummary {
    return summarize(gradeTableOf(skinId, funcId));
  }

  gGoldMaxStr(skinId: number): GradeSummary {
    return summarize(Config.I.Cfg_GoldChange_Warrior[skinId]);
  }

  /** The war god's gold-change animation. */
  getMarssoulAni(d: RoleAttrs): number {
    const skin = Config.I.Cfg_Skin_Data[d.Show_WarriorId];
    const base = skin && Config.I.Cfg_GoldChange_Skin.find((row) => row.SkinId === skin.Id);
    if (!base) return 0;
    const summary = this.gGoldMaxStr(base.SkinId);
    return gradeAnimation(String(base.Aid), summary, d.Show_WarriorCurGC, d.Show_WarriorCurGC_Level);
  }

  /** The potential animation of the fairy boy, or with 2 of the girl. */
  getFairyPotenAni(d: RoleAttrs, which = 1): number {
    const [skinId, grade, level] =
      which === GIRL
        ? [d.Show_Fairy_Girl, d.Show_KidsQN_Grade_Girl, d.Show_KidsQN_Level_Girl]
        : [d.Show_Fairy_Boy, d.Show_KidsQN_Grade, d.Show_KidsQN_Level];
    const base = Config.I.Cfg_Partner_Peizhi[skinId];
    return base ? gradeAnimation(base.Aid, this.gComStaChaMax(skinId, FuncID.fairyBoyPotential), grade, level) : 0;
  }

  /** The mecha's armour animation. */
  getZhuZhao(d: RoleAttrs): number {
    const base = Config.I.Cfg_YanJia_Peizhi[d.Show_YanJia_Skin];
    if (!base) return 0;
    const summary = this.gComStaChaMax(base.SkinId, FuncID.mechaArmour);
    return gradeAnimation(base.Aid, summary, d.Show_YanJiaZJ_Grade, d.Show_YanJiaZJ_Level);
  }

  gHeroSknExtResId(d: RoleAttrs): { heroBondId: number; heroGrade: number } {
    if (!d.Hero_WS_GodSkillId || !d.Show_GodSkill_Skin) return { heroBondId: 0, heroGrade: 0 };
    const { levMap, maxGrad } = this.gComStaChaMax(d.Show_GodSkill_Skin, FuncID.heroSknExt);
    const grade = d.Show_GodSkill_Grade;
    const complete = grade <= maxGrad && d.Show_GodSkill_Level === levMap[grade];
    return { heroBondId: Config.I.gHeroBondIdBySkilId(d.Hero_WS_GodSkillId), heroGrade: complete ? grade + 1 : grade };
  }

  /** The own role's furthest hero skin within the bond of its god skill, if the hero belongs to that bond; else 0. */
  gHeroMaxSkinExt(heroId: number): number {
    const { d, skinExtData } = RoleM.I;
    if (!d.Hero_WS_GodSkillId) return 0;
    const heroes = numbersOf(Config.I.Cfg_HeroBond[Config.I.gHeroBondIdBySkilId(d.Hero_WS_GodSkillId)]?.HeroIds);
    if (!heroes.includes(heroId)) return 0;
    const [best] = rowsOf(skinExtData[FuncID.heroSknExt])
      .filter((entry) => heroes.includes(Number(Config.I.Cfg_Skin_Data[entry.Id]?.BelongToId)))
      .sort((a, b) => b.Grade - a.Grade || b.Level - a.Level);
    return best?.Id ?? 0;
  }

  gYiShouSkinId(slot: number, d: RoleAttrs = RoleM.I.d): number {
    return Number(d[`Alien_FightSkin${slot}` as AttrName]) || 0;
  }

  /** The client effect of a skill's first buff. */
  gSkillEffectId(skillId: number): number | undefined {
    const [buffId] = numbersOf(Config.I.Cfg_SkillData3_Data[skillId]?.Param1);
    return Config.I.Cfg_Buff_Data[buffId]?.ClientEffect;
  }

  /** The active skill of an illusion beast. */
  gHsLYSkill(beastId: number): { skillName: string; skillId: number } | undefined {
    const active = Config.I.Cfg_HS_Tab[beastId]?.ActiveSkillId;
    if (!active) return undefined;
    const skillId = String2Item(active).id;
    return { skillName: Config.I.getSkillInfoById(skillId)?.SkillName ?? '', skillId };
  }

  /** The value of the first "swallowed" entry of a fight step, or 0. */
  hasYSSkillEffect(entries: readonly { K: number; V: number | string }[]): number {
    return Number(entries.find((entry) => entry.K === CLIENT_SHOW_TYPE.BeSwallow)?.V) || 0;
  }

  private partsOf(d: RoleAttrs): RoleParts {
    const parts = this.wornBy(d);
    const bare = { ...NO_GEAR, preciousResID: 0, dragonResID: 0, titleResID: [] };
    const suit = Config.I.Cfg_SkinSuit_Data[d.Show_Role_Skin_Suit];
    if (d.JXSC_SkinId) Object.assign(parts, bare);
    if (d.Show_Role_Skin_Suit > 0 && suit && suit.Type !== CLOTHES_ONLY_SUIT) Object.assign(parts, NO_GEAR);
    if (MapCfg.I.currentMap?.MapId === MapID.TCBat) {
      parts.titleResID = [];
      parts.preciousResID = 0;
    }
    if (d.Shenyu_FBSkikId) Object.assign(parts, bare, { circleResID: 0 });
    return parts;
  }

  private wornBy(d: RoleAttrs): RoleParts {
    const config = Config.I;
    const skin = (skinId: number) => this.getTableSkinAnimID(skinId, d.RoleId);
    const parts: RoleParts = {
      roleResID: this.bodyOf(d),
      weaponResID: d.Show_God_Skin ? skin(d.Show_God_Skin) : (this.getDefaultRoleData(d.RoleId)?.WeaponID ?? 0),
      horseResID: skin(d.Show_Horse_Skin),
      circleResID: this.getFaZhengAnimID(d.Show_FaZheng_Role),
      wingResID: skin(d.Show_Wing_Skin),
      titleResID: d.Show_Role_Title ? [d.Show_Role_Title] : [],
      preciousResID: skin(d.Show_Precious_Skin),
      soulResID: 0,
      multTitleResID: d.Show_TempTitle,
    };
    if (d.JXSC_SkinId) parts.roleResIDJXSC = config.Cfg_Act_JXSC_ChangeSkin[d.JXSC_SkinId]?.ResourceId ?? 0;
    if (d.Show_kingSuit) parts.taoismResID = config.Cfg_King_Suit_Data[d.Show_kingSuit]?.SuitResId ?? 0;
    if (d.Show_KingSuit_Wing) parts.kingWingResID = config.Cfg_King_Suit_Data[d.Show_KingSuit_Wing]?.WingResId ?? 0;
    if (d.SL_Open) parts.dragonResID = this.getDragonAnimID(d);
    return parts;
  }

  private bodyOf(d: RoleAttrs): number {
    if (d.Shenyu_FBSkikId) return Config.I.Cfg_SY_Model_Data[d.Shenyu_FBSkikId]?.ID ?? 0;
    if (d.Show_Role_Skin_Suit) return this.getSuitAkinAnimID(d.Show_Role_Skin_Suit, d.RoleId);
    if (d.Show_Role_Skin) return this.getTableSkinAnimID(d.Show_Role_Skin, d.RoleId);
    return this.getDefaultRoleData(d.RoleId)?.AnimID ?? 0;
  }
}
