import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { String2Item } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { single } from '#m/uts/single';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { BagM } from '#s/m/bag/BagM';
import type { HeldItem } from '#s/m/bag/ItemData_C';
import { RId } from '#s/m/redDot/RId';
import { GhostM } from '#s/m/role/ghost/GhostM';
import { ShopM } from '#s/m/shop/ShopM';
import { canGoldChaUnlock, gComStaCfg, gComStaChaMax } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { starGrowth } from '#s/m/skin/skinRows';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';
import type { UserGrade } from '#types/proto';
import { FuncType, GradePart } from './FuncType';
import { companionSkills, companionWeaponSkill, lineSkills, openLevels, topSkillLevel } from './gradeSkills';
import * as skins from './gradeSkins';
import { LINE_NAMES, PROGRESS_PER_USE } from './lines';
import * as partnerLists from './partnerLists';
import * as skinWindow from './partnerSkinWindow';
import * as partners from './partners';
import { capFromSkins, capSkins, pillInfo, poolInfo } from './pills';
import {
  type CompanionRecord,
  type GradeAnimData,
  type GradeUpData,
  LookState,
  type PillInfo,
  type PoolInfo,
  type SkillData,
  type TongLingAnimData,
} from './records';

const EQUIPMENT_BADGES: Keyed<RId> = {
  [FuncType.Horse]: RId.HuaJ_ZQ,
  [FuncType.Wing]: RId.HuaJ_YY,
  [FuncType.Weapon]: RId.HuaJ_GW,
  [FuncType.Precious]: RId.HuaJ_FB,
  [FuncType.ShouLing]: RId.HuaJ_SL,
  [FuncType.FairyClass]: RId.HuaJ_XJ,
  [FuncType.FaQi]: RId.HuaJ_FQ,
  [FuncType.WarriorPet]: RId.HuaJ_ZhanQ,
  [FuncType.GodClass]: RId.HuaJ_SJ,
  [FuncType.MarsBaby]: RId.HuaJ_ZB,
  [FuncType.YanJBW]: RId.HuaJ_BW,
};
/** The vertical scale of a full forge pool. */
const FULL_POOL = 1.1;
/** A prize that waits comes first and a taken one last. */
const AWARD_RANKS: Keyed<number> = { [TaskState.Done]: 10, [TaskState.Claimed]: 0 };

const topKey = (keyed: object | undefined) => Math.max(0, ...Object.keys(keyed ?? {}).map(Number));
const costOf = (row?: { NeedItem: string }) => String2Item(row?.NeedItem.split('|')[0]);
const ifWorthy = (attr: Attribute) => (attr.fightValue > 0 ? attr : null);

function lookState(isOwned: boolean, isShown: boolean): LookState {
  if (!isOwned) return LookState.Locked;
  return isShown ? LookState.Shown : LookState.Owned;
}

/**
 * Answers for every advancement line, its skins, and the partner kinds, from the server's records, the bag and the
 * tables as they are at the call. A `type` that is 0 or left out means the line that the model is bound to.
 */
export class GradeM {
  /** Bound to the mount. */
  static get I(): GradeM {
    return single(GradeM);
  }

  static T(type: number): GradeM {
    GradeM.I.bound[type] ??= new GradeM(type);
    return GradeM.I.bound[type];
  }

  /** By function type. `RoleN` fills it. */
  static get UserGrade(): Keyed<UserGrade> {
    return GradeM.I.records;
  }

  // Only those of `I` are used, so that they end with the soft restart.
  private readonly bound: Keyed<GradeM> = {};
  private readonly records: Keyed<UserGrade> = {};

  /** The spirit companion whose skills are shown when no record is passed. */
  _objID = 0;
  /** The skin whose extension window opens again when its skin page closes; 0 for none. */
  GoldUpOpenId = 0;
  /** How many times over the last break-through paid. The windows that tell it end with the step. */
  paidTimes = 1;
  /** The skin that is selected on the line's skin page. */
  curDt: SInfo | null = null;

  /** With `companions`, `getUserGrade`, `gSkinId` and `gEquipInf`: all that another player's line answers otherwise. */
  protected readonly skinOwner = skins.OWN_SKINS;

  constructor(readonly _type: number = FuncType.Horse) {}

  protected get companions(): GhostM {
    return GhostM.I;
  }

  getGradeTypeName(type = 0): string {
    return LINE_NAMES[type || this._type] ?? '通用';
  }

  getUserGrade(type = 0): UserGrade | undefined {
    return GradeM.UserGrade[type || this._type];
  }

  /** The skin shown now, or 0. `belong` is a hero, a fairy boy, or `Horse_TLing` for the mount's track. */
  gSkinId(type = 0, belong = 0, godSkill = false): number {
    return skins.shownSkin(type || this._type, belong, godSkill);
  }

  /** The badge of the line's equipment cells. */
  funcToRedDot(type = 0): RId | undefined {
    return EQUIPMENT_BADGES[type || this._type];
  }

  // Levels and stars

  gMaxLv(): number {
    return topKey(this.levels(0));
  }

  /** The star on which a level waits for its break-through. */
  gMaxSubStr(): number {
    return topKey(this.levels(0)[this.getUserGrade()?.L ?? 1]);
  }

  gCurrCfg(type = 0) {
    const record = this.getUserGrade(type);
    return record && this.levels(type)[record.L]?.[record.S];
  }

  gGUpData(type = 0): GradeUpData | undefined {
    const record = this.getUserGrade(type);
    if (!record) return undefined;
    const row = this.gCurrCfg(type);
    const { id: nItem, num: nNum } = costOf(row);
    const max = row ? row.Total || (this.levels(type)[record.L]?.[record.S - 1]?.Total ?? 0) : 0;
    const curr = row?.Total === 0 ? max : record.P;
    return { type: type || this._type, level: record.L, star: record.S, curr, max, nItem, nNum, ninemax: max };
  }

  gGUpDataZV<Companion extends CompanionRecord>(companion: Companion) {
    return { type: FuncType.Zorvan, level: companion.Zorvan.Level, ZVInfo: companion };
  }

  /** How many uses towards the end of the level the bag pays for; `withShop` adds what the quick shop can sell. */
  gUpTimes(type = 0, withShop = false): number {
    if (!this.getUserGrade(type)) return 1;
    const needed = this.starsAhead(type).reduce((sum, { uses }) => sum + uses, 0);
    const { id, num } = costOf(this.gCurrCfg(type));
    if (!num) return needed;
    const held = BagM.I.getNumByIId(id);
    const lacking = needed * num - held;
    const bought = withShop && lacking > 0 ? ShopM.I.getQukShopMaxNum(id, lacking).num : 0;
    return Math.min(needed, Math.floor((held + bought) / num));
  }

  /** How many items finish the level. */
  gNextLvNeed(type = 0): number {
    return this.starsAhead(type).reduce((sum, { uses, perUse }) => sum + uses * perUse, 0);
  }

  gAnimD(type = 0): GradeAnimData[] | undefined {
    const record = this.getUserGrade(type);
    if (!record) return undefined;
    return this.levelRows(type).map(({ Level, Name, NamePic, SkinId }) => ({
      animId: Number(gtSkId(Config.I.Cfg_Skin_Data[SkinId]?.AnimId ?? 0)) || 0,
      state: lookState(Level <= record.L, SkinId > 0 && this.gSkinId(type) === SkinId),
      level: Level,
      name: Name,
      namePic: NamePic,
      skinId: SkinId,
    }));
  }

  /** The advancement awards of a function. */
  gAwadList(funcId: number): { desc: string; prize: string; state: number; tType: number; tId: number }[] {
    const rank = ({ state }: { state: number }) => AWARD_RANKS[state] ?? 1;
    return rowsOf(Config.I.Cfg_AchieveTask_Grade_Data)
      .filter((row) => row.ClientFuncId === funcId)
      .map(({ TargetDesc, Prize, Type, Id }) => {
        const state: number = TaskData.I.GetTaskByIdType(Type, Id)?.State ?? 0;
        return { desc: TargetDesc, prize: Prize, state, tType: Type, tId: Id };
      })
      .sort((a, b) => rank(b) - rank(a));
  }

  // Mind pills (炼神)

  gLSPgs(type = 0): [eaten: number, cap: number] {
    const line = type || this._type;
    if (line !== FuncType.Zorvan) {
      return [
        this.getUserGrade(line)?.M ?? 0,
        (this.gCurrCfg(line)?.PillCount ?? 0) + capFromSkins(line, this.skinOwner),
      ];
    }
    const { id, level, eaten } = currentCompanion(this.companions);
    const row = rowsOf(Config.I.Cfg_Zorvan_Level_Data).find(({ ZVld, Level }) => ZVld === id && Level === level);
    return [eaten, row?.DevourMax ?? 0];
  }

  /** Undefined for a line that has no pills. */
  gLSInfo(type = 0): PillInfo | undefined {
    const line = type || this._type;
    const [eaten, cap] = this.gLSPgs(line);
    if (line === FuncType.Zorvan) {
      const { id, level } = currentCompanion(this.companions);
      const pill = Config.I.Cfg_Zorvan_Data[id]?.Devour;
      return pill ? pillInfo(pill, eaten, [{ name: `等级${level}`, max: cap, unlock: true }]) : undefined;
    }
    const pills = Config.I.Cfg_GradePill_Data[line];
    if (!pills) return undefined;
    const reached = this.getUserGrade(line)?.L ?? -1;
    const byLevel = this.levelRows(line).map(({ Name, Level, PillCount }) => {
      const before = this.levels(line)[Level - 1]?.[1]?.PillCount ?? 0;
      return { name: Name, max: PillCount - before, unlock: reached >= Level };
    });
    return pillInfo(pills.MindPill, eaten, [
      ...capSkins(line, this.skinOwner),
      ...byLevel.filter(({ max }) => max > 0),
    ]);
  }

  // Soul infusion (注灵)

  gZLLv(type = 0): number {
    return this.getUserGrade(type)?.ZLLev ?? 0;
  }

  gZLExp(type = 0): number {
    return this.getUserGrade(type)?.ZLExp ?? 0;
  }

  gZLMax(): number {
    return topKey(Config.I.Cfg_GradeSoul_Data);
  }

  gZLInfo(type = 0): PoolInfo {
    const { SoulPill = 0, SoulPillAdd = 0 } = Config.I.Cfg_GradePill_Data[type || this._type] ?? {};
    const lv = this.gZLLv(type);
    const state = { lv, exp: this.gZLExp(type), fills: lv + 1 };
    return poolInfo(Config.I.Cfg_GradeSoul_Data, state, { item: SoulPill, worth: SoulPillAdd });
  }

  // Forging (淬炼)

  gCLIsOpen(): boolean {
    return this.gCLLv() > 0;
  }

  gCLLv(type = 0): number {
    return this.getUserGrade(type)?.CLLev ?? 0;
  }

  gCLExp(type = 0): number {
    return this.getUserGrade(type)?.CLExp ?? 0;
  }

  gCLMax(): number {
    return topKey(Config.I.Cfg_GradeForge_Data);
  }

  gCLInfo(type = 0): PoolInfo & { poolexp: number; maxlv: number; maxexp: number } {
    const levels = Config.I.Cfg_GradeForge_Data;
    const { ForgePill = 0, ForgePillAdd = 0 } = Config.I.Cfg_GradePill_Data[type || this._type] ?? {};
    const lv = this.gCLLv(type);
    const pool = poolInfo(levels, { lv, exp: this.gCLExp(type), fills: lv }, { item: ForgePill, worth: ForgePillAdd });
    const maxlv = this.gCLMax();
    const poolexp = pool.max ? (pool.exp / pool.max) * FULL_POOL : FULL_POOL;
    return { ...pool, poolexp, maxlv, maxexp: levels[maxlv - 1]?.Exp ?? 0 };
  }

  // The mount's psychic (通灵)

  /** `level` is the one that is being fed. */
  gTLUpData(): { level: number } | undefined {
    const level = this.getUserGrade()?.TongLingStep;
    return level ? { level } : undefined;
  }

  /** The `gradeAdd` of `attr` is in percent. */
  gTLInfo(type = 0) {
    const { TongLingLev = 0, TongLingStep = 0, TongLingFed = 0 } = this.getUserGrade(type) ?? {};
    const rows = Config.I.Cfg_GradeTongLing_Data;
    const fedRows = rows.filter(({ Level }) => Level <= TongLingStep);
    const attr = Attribute.Sum(
      fedRows.map(({ Level, AttrId, Count }) =>
        AttrModel.GetAttribute(AttrId).mul(Level < TongLingStep ? Count : TongLingFed),
      ),
    );
    attr.attrs = attr.attrs.filter(({ value }) => value);
    attr.gradeAdd = rows.findLast(({ Level }) => Level < TongLingLev)?.GradeAdd ?? 0;
    const { ItemId = 0, Count = 0 } = fedRows.at(-1) ?? rows.at(0) ?? {};
    const useinfo: [fed: number, cap: number] = [TongLingFed, Count];
    return { attr, useinfo, own: BagM.I.getNumByIId(ItemId), iCfg: Config.I.GetCfgItem(ItemId) };
  }

  /** Whether a pill can be fed, or the next level begun. */
  gTLRedDotActive(): boolean {
    const level = this.gTLUpData()?.level;
    if (!level || !OpenLmtM.isOpen(FuncType.HorseTongLing)) return false;
    const { useinfo, own } = this.gTLInfo();
    return useinfo[0] < useinfo[1] ? own > 0 : level < Config.I.Cfg_GradeTongLing_Data.length;
  }

  gTLAnimD(type = 0): TongLingAnimData[] {
    const record = this.getUserGrade(type);
    if (!record) return [];
    const worn = this.gSkinId(type, FuncType.Horse_TLing);
    return Config.I.Cfg_GradeTongLing_Data.map(({ Level, SkinId, NameIcon }) => {
      const track = Config.I.Cfg_Ride_Track_Data[SkinId];
      return {
        animId: Number.parseInt(track?.AnimId ?? '', 10) || 0,
        state: lookState(record.TongLingLev > 0 && Level < record.TongLingLev, worn === track?.Id),
        level: Level,
        name: track?.Name ?? '',
        namePic: NameIcon,
        skinId: SkinId,
      };
    });
  }

  // Skills

  gSkMaxLv(slot: number): number {
    return topSkillLevel(this._type, slot);
  }

  /** The levels at which the slots open, indexed by slot. */
  gOpenLv(type = 0): number[] {
    return openLevels(type || this._type);
  }

  gSkilInf(type = 0): SkillData[] {
    const record = this.getUserGrade(type);
    return record ? lineSkills(type || this._type, record) : [];
  }

  gSkilInfZV(companion?: CompanionRecord | null): SkillData[] {
    return companionSkills(companion?.Zorvan.ObjId ?? this._objID, companion, this.companions);
  }

  gSkilInfZVLW(companion?: CompanionRecord | null): SkillData[] {
    return companionWeaponSkill(companion?.Zorvan.ObjId ?? this._objID, companion, this.companions);
  }

  // Attributes

  gradeAttr(type = 0): Attribute {
    return AttrModel.GetAttribute(this.gCurrCfg(type)?.AttrId ?? 0);
  }

  skinAttr(type = 0): Attribute {
    return skins.ownedSkinAttr(type || this._type, this.skinOwner);
  }

  FuncSkinExAttr(type = 0) {
    return skins.raisingSkins(type || this._type, this.skinOwner);
  }

  /** The fraction by which owned skins raise the advancement attributes. */
  FuncSkinExValue(type = 0): number {
    return this.FuncSkinExAttr(type).reduce((sum, { add, isActive }) => sum + (isActive ? add : 0), 0) / 100;
  }

  /** The same for the psychic. */
  FuncTLValue(type = 0): number {
    return this.gTLInfo(type).attr.gradeAdd / 100;
  }

  /** The worn pieces, in the order of their parts. */
  gEquipInf(type = 0): (HeldItem | undefined)[] {
    const worn = BagM.I.getEquipedDataByType(type || this._type);
    return [GradePart.P1, GradePart.P2, GradePart.P3, GradePart.P4].map((part) => worn[part]);
  }

  gEqupFv(type = 0): Attribute {
    const sets = this.gEquipInf(type).flatMap((piece) => {
      if (!piece?.attr) return [];
      const { ObjType, EquipPart } = piece.cfg_Item;
      const refined = BagM.I.rules.getHJCfgData(ObjType, EquipPart, piece.itemData.HJLev);
      return [ifWorthy(piece.attr), refined && AttrModel.GetAttribute(refined.AttrId)];
    });
    return Attribute.Sum(sets);
  }

  /** The line's attribute groups, each under its label. */
  gTAttr(type = 0): { t: string; a: Attribute | null }[] {
    const line = type || this._type;
    const pills = this.gLSInfo(line);
    const groups: Record<string, Attribute | null | undefined> = {
      进阶: this.gradeAttr(line).mul(1 + this.FuncSkinExValue(line) + this.FuncTLValue(line)),
      皮肤: this.skinAttr(line),
      炼神: pills && ifWorthy(pills.attr),
      注灵: ifWorthy(this.gZLInfo(line).attr),
      通灵: line === FuncType.Horse ? ifWorthy(this.gTLInfo(line).attr) : undefined,
      技能: Attribute.Sum(this.gSkilInf(line).map(({ attr }) => attr && ifWorthy(attr))),
      装备: this.gEqupFv(line),
      淬炼: ifWorthy(this.gCLInfo(line).attr),
    };
    const name = this.getGradeTypeName(line);
    return Object.entries(groups).flatMap(([label, a]) => (a === undefined ? [] : { t: `${name}${label}属性`, a }));
  }

  gTFV(type = 0): number {
    return this.gTAttr(type).reduce((sum, { a }) => sum + (a?.fightValue ?? 0), 0);
  }

  // Skins

  readonly gSInfo = (skinId: number, force = false) => skins.gSInfo(skinId, force, this.skinOwner);
  readonly getSkinInfoById = skins.getSkinInfoById;
  readonly getSkinOffsetYById = skins.getSkinOffsetYById;
  readonly gMaxStr = skins.gMaxStr;
  /** The fraction that is added to 1; the skin model's is the whole multiplier. */
  readonly gLvAdd = starGrowth;
  readonly SkinExAttr = skins.SkinExAttr;
  readonly gSkinSkill = (skinId: number) => skins.gSkinSkill(skinId, this.skinOwner);
  readonly gSkinSkillAttr = (skinId: number) => skins.gSkinSkillAttr(skinId, this.skinOwner);
  readonly gSSkillMars = skins.gSSkillMars;
  readonly gSSkillDrgn = skins.gSSkillDrgn;
  readonly gGoldAttr = skins.gGoldAttr;
  readonly canGoldChaUnlock = canGoldChaUnlock;

  gSkinList(type = 0, force = false, sort = true): SInfo[] {
    return skins.skinList(type || this._type, { force, sort, owner: this.skinOwner });
  }

  /** The skins of one hero or fairy boy; with `belong` 0, all of a line that has one owner. */
  getSkinList(type = 0, belong = 0, sort = true): SInfo[] {
    return skins.skinList(type || this._type, { sort, belong: belong || undefined, owner: this.skinOwner });
  }

  /** Every skin row serves every role: a row names both figures. */
  getCurrRoleSkinConfig() {
    return Config.I.Cfg_Skin_Data;
  }

  gSActSkill(skinId: number, star = 1) {
    return skins.skillsAtStar(skinId, star, 'ActiveSkillIds');
  }

  gSPasSkill(skinId: number, star = 1) {
    return skins.skillsAtStar(skinId, star, 'PassiveSkills');
  }

  gGoldChaCfg(skinId: number) {
    return gComStaCfg(skinId, FuncType.Warrior);
  }

  gGoldMaxStr(skinId: number) {
    return gComStaChaMax(skinId, FuncType.Warrior);
  }

  // Partners

  readonly partnerTypeNames = partners.partnerTypeNames;
  readonly partnerTypeIcons = partners.partnerTypeIcons;
  readonly getPartnerName = partners.getPartnerName;
  readonly getPartnerUnlockItemId = partners.getPartnerUnlockItemId;
  readonly getPartnerTypeIconPath = partners.getPartnerTypeIconPath;
  readonly getPartnerQuality = partners.getPartnerQuality;
  readonly setPartnerHead = partners.setPartnerHead;

  readonly getPartnersByType = partnerLists.getPartnersByType;
  // One list serves every kind: it goes by the type that is passed.
  readonly getPetList = partnerLists.getPartnersByType;
  readonly getFairyList = partnerLists.getPartnersByType;
  readonly getwWarriorList = partnerLists.getPartnersByType;
  readonly getFairyBoyList = partnerLists.getPartnersByType;
  readonly getYanJaList = partnerLists.getPartnersByType;
  readonly getHeroList = partnerLists.getPartnersByType;
  readonly getYIShowList = partnerLists.getPartnersByType;
  readonly sortQuality = partnerLists.sortQuality;
  readonly getQuality = partnerLists.getQuality;
  readonly getId = partnerLists.getId;
  readonly partnerSortByFightValue = partnerLists.partnerSortByFightValue;

  readonly skin_by_partnertype = skinWindow.skin_by_partnertype;
  readonly loadPartnerSkin = skinWindow.loadPartnerSkin;
  readonly showPartnerSkinWin = skinWindow.showPartnerSkinWin;

  private levels(type: number) {
    return Config.I.Cfg_Grade_Data[type || this._type] ?? {};
  }

  /** The row of its first star speaks for a level. */
  private levelRows(type: number) {
    return rowsOf(this.levels(type)).flatMap((stars) => stars[1] ?? []);
  }

  /** The uses that are still wanted on the current star and on each later one of the level. */
  private starsAhead(type: number): { uses: number; perUse: number }[] {
    const record = this.getUserGrade(type);
    if (!record) return [];
    const stars = this.levels(type)[record.L] ?? {};
    const ahead = [];
    for (let star = record.S, row = stars[star]; row; row = stars[++star]) {
      const wanted = Math.max(0, row.Total - (star === record.S ? record.P : 0));
      ahead.push({ uses: Math.ceil(wanted / PROGRESS_PER_USE), perUse: costOf(row).num });
    }
    return ahead;
  }
}

function currentCompanion(companions: GhostM): { id: number; level: number; eaten: number } {
  const { Zorvan, LingDan } = companions.currZVNData();
  return { id: Zorvan.ObjId, level: Zorvan.Level, eaten: LingDan.DrugLevel };
}
