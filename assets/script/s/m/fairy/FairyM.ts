import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { String2Item } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { single } from '#m/uts/single';
import { powerOf } from '#s/com/attr/Attribute';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { CEquipM } from '#s/com/equip/CEquipM';
import type { GrantedSkills } from '#s/com/item/v/skillRows';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import type { PetA, PetAMerge, S2CGetPetAMergeFv, S2CGetPetAMergeInfo, S2CPetABattlePos, UserPetA } from '#types/proto';
import { AWAKE_POSITIONS, FAIRY_DETAIL, Fairy_State, MERGE_POSITIONS, MERGED_STARS } from './ids';
import { OwnedFairies } from './OwnedFairies';
import type { FairyAttrs, FairyEntry, FairyRow, FormRow, SkillInfo, SkillLevel } from './records';
import { type AscensionRow, ascensionSkillText, skillInfo, skillLevels } from './skills';

export { Fairy_State };

const { F_Active, F_Fight, F_CanActive, F_NoActive } = Fairy_State;
const LINES = { 天仙仙阶总属性: FuncType.FairyClass, 天仙法器总属性: FuncType.FaQi };
const UNMERGED: PetAMerge = {
  PetAMergeId: 0,
  PetAMergeActive: 0,
  PetAMergeAwake: 0,
  AwakeQuality: 0,
  PetAMergeQuality: 0,
  PetAPosInfo: [],
};

const sortUp = ({ Cfg_Item: a }: FairyEntry, { Cfg_Item: b }: FairyEntry) =>
  a.Quality - b.Quality || a.PetAId - b.PetAId;
const sortDown = (a: FairyEntry, b: FairyEntry) => sortUp(b, a);
const setOf = (setId = 0) => AttrModel.GetAttribute(setId);

/** The heavenly fairies and the merged fairy: their records, attributes, skills and rules. */
export class FairyM extends ModBse {
  static get I(): FairyM {
    return single(FairyM);
  }

  /** Every fairy of the table, in display order. */
  Fair_List_Arr: FairyEntry[] = [];
  /** The owned ones, in table order. */
  Fair_Active_Arr: FairyEntry[] = [];
  fairyData: S2CGetPetAMergeInfo | null = null;
  petMergeFv: S2CGetPetAMergeFv | null = null;
  /** The formations' percentage on the activation attributes. No formation gives one. */
  gTxFzExAttr = 0;
  /** By ascension grade, from the first. */
  readonly skinExtLabList = ['人仙', '地仙', '天仙', '真仙', '玄仙', '金仙', '太乙', '大罗', '混元', '道祖'];

  get Ser_FairActive_Arr(): { P: PetA }[] {
    return OwnedFairies.I.records.map((P) => ({ P }));
  }

  /** The merged fairy's own record. */
  get HTFormList(): PetA | null {
    return OwnedFairies.I.records.find(({ M }) => M) ?? null;
  }

  get htPetInfo(): S2CGetPetAMergeInfo | null {
    return this.fairyData;
  }

  /** Empty before the server's first word. */
  get merge(): PetAMerge {
    return this.fairyData?.PetAMerge ?? UNMERGED;
  }

  override init(): void {
    const isStale = ({ Get_Item, Cfg_Item, State_Type }: FairyEntry) => this.stateOf(Cfg_Item, Get_Item) !== State_Type;
    this.addE(EId.On_Bag_Item_Change, () => this.Fair_List_Arr.some(isStale) && this.rebuild());
  }

  // What the server says

  setAllFairInfo(list: readonly UserPetA[]): void {
    this.setFairListInfo(list);
  }

  /** One fairy, new or changed. */
  setFairInfo(record: PetA | null | undefined): void {
    if (!record) return;
    const others = this.Ser_FairActive_Arr.filter(({ P }) => P.Id !== record.Id && !(P.M && record.M));
    this.setFairListInfo([...others, { P: record }], record.Id);
  }

  /** At most one fights. */
  setFPosFair({ Id, Pos }: S2CPetABattlePos): void {
    for (const record of OwnedFairies.I.records) if (Pos || record.Id === Id) record.B = record.Id === Id ? Pos : 0;
    this.rebuild(Id);
  }

  setHTXLInfo(reply: S2CGetPetAMergeInfo): void {
    this.fairyData = reply;
    E.I.onE(EId.On_Fairy_Merge);
  }

  setMergeFv(reply: S2CGetPetAMergeFv): void {
    this.petMergeFv = reply;
    E.I.onE(EId.On_Fairy_Merge);
  }

  setFairListInfo(list: readonly { P?: PetA | null }[], changedId?: number): void {
    OwnedFairies.I.records = list.flatMap(({ P }) => P ?? []);
    this.rebuild(changedId);
  }

  // Lookups

  getFairyList(): FairyEntry[] {
    return this.Fair_List_Arr;
  }

  getActPets(): FairyEntry[] {
    return this.Fair_Active_Arr;
  }

  getFairActiveArr(): FairyEntry[] {
    return this.Fair_Active_Arr;
  }

  hadAct(fairyId: number): boolean {
    return OwnedFairies.I.hadAct(fairyId);
  }

  getFairyCfgById(fairyId: number): FairyEntry | null {
    return this.Fair_List_Arr.find(({ Cfg_Item }) => Cfg_Item.PetAId === fairyId) ?? null;
  }

  getFairyCfgByIdHTTX(formId: number, record: PetA | null): FairyEntry<FormRow> | null {
    const Cfg_Item = Config.I.Cfg_PetAMerge_Data[formId];
    return Cfg_Item ? { Get_Item: record, Cfg_Item, State_Type: record?.B ? F_Fight : F_Active } : null;
  }

  getMergedFairy(): FairyEntry<FormRow> | null {
    return this.getFairyCfgByIdHTTX(this.HTFormList?.Id ?? 0, this.HTFormList);
  }

  getFightFairy(): FairyEntry | FairyEntry<FormRow> | null {
    return [...this.Fair_Active_Arr, this.getMergedFairy()].find((entry) => entry?.Get_Item?.B) ?? null;
  }

  getLevelMax(): number {
    return rowsOf(Config.I.Cfg_PetALevel_Data).at(-1)?.Level ?? 0;
  }

  /** What it takes to reach the level. */
  getLevelUpdata(level: number) {
    return Config.I.Cfg_PetALevel_Data[level];
  }

  getStarLevelD(fairyId: number, star: number) {
    return this.getStarMax(fairyId).find(({ Star }) => Star === star);
  }

  getStarMax(fairyId: number) {
    return Config.I.Cfg_PetAStar_Data[fairyId] ?? [];
  }

  getStarMaxHTTX() {
    return this.getStarMax(MERGED_STARS);
  }

  getAcItemNum(itemId: number): number {
    return held(itemId);
  }

  getMergePetFv(formId: number): number {
    return formId > 0 ? (this.petMergeFv?.Fv ?? 0) : 0;
  }

  /** The fairy in a position of the merge; 0 for none. */
  fairyAt(position: number): number {
    return this.merge.PetAPosInfo.find(({ Pos }) => Pos === position)?.PetAId ?? 0;
  }

  /** Her own item, unless only her fragments would do. */
  unlockCost({ UnlockItem, UnlockItemTatter }: Pick<FairyRow, 'UnlockItem' | 'UnlockItemTatter'>) {
    const fragments = String2Item(UnlockItemTatter);
    const byFragments = !held(UnlockItem) && fragments.num > 0 && canPay(fragments);
    return byFragments ? fragments : { id: UnlockItem, num: 1 };
  }

  // Attributes

  getRoleAttr({ Cfg_Item: row, Get_Item: record }: FairyEntry, withBonus = false): FairyAttrs {
    const ActiveAttr = setOf(row.Attr);
    if (withBonus && this.gTxFzExAttr) {
      const raised = (value: number) => Math.floor(value * (0.01 * this.gTxFzExAttr + 1));
      ActiveAttr.fightValue = raised(ActiveAttr.fightValue);
      for (const line of ActiveAttr.attrs) line.value = raised(line.value);
    }
    return {
      ActiveAttr,
      UpLevAttr: setOf(this.getLevelUpdata(record?.L ?? 1)?.AttrId),
      StarUpAttr: setOf(this.getStarLevelD(row.PetAId, record?.S ?? 1)?.Attr),
    };
  }

  getFairyBattle(entry: FairyEntry): { FV: number; Skills: SkillInfo[] } {
    const { ActiveAttr, UpLevAttr, StarUpAttr } = this.getRoleAttr(entry, true);
    const skills = skillLevels(entry.Cfg_Item, entry.Get_Item);
    return {
      FV: powerOf(entry.Get_Item ? [ActiveAttr, UpLevAttr, StarUpAttr] : [ActiveAttr]),
      Skills: skills.map((skill) => this.setSkillInfo(skill, entry.Cfg_Item.PetAId)),
    };
  }

  getBaseFightValue(ratio: number): number {
    return OwnedFairies.I.getBaseFightValue(ratio);
  }

  getFairFvANum(): { list: { t: string; a: Attribute }[]; FV: number; Anum: number } {
    const owned = this.Fair_Active_Arr;
    const sets = owned.map((entry) => this.getRoleAttr(entry, true));
    const merged = this.getAllHTTXAttr();
    const list = [
      { t: '天仙升级总属性', a: Attribute.Sum(sets.flatMap(({ ActiveAttr, UpLevAttr }) => [ActiveAttr, UpLevAttr])) },
      { t: '天仙升星总属性', a: Attribute.Sum(sets.map(({ StarUpAttr }) => StarUpAttr)) },
      { t: '合体天仙总属性', a: merged.ActiveAttr },
    ];
    let FV = merged.fv + powerOf(owned.flatMap((entry) => Object.values(this.getRoleAttr(entry))));
    for (const [t, line] of Object.entries(LINES)) {
      if (!this.getFightFairy() || !OpenLmtM.isOpen(line)) continue;
      FV += GradeM.I.gTFV(line);
      list.push({ t, a: Attribute.Sum(GradeM.I.gTAttr(line).map(({ a }) => a)) });
    }
    E.I.onE(EId.On_ActCbFightVChange, { FunType: FuncType.Fairy, Fv: FV });
    return { list, FV, Anum: owned.length };
  }

  /** The row of her present awakening. */
  getAwakeRow() {
    const { AwakeQuality } = this.merge;
    return AwakeQuality > 0 ? Config.I.Cfg_PetAMergeAwake_Data.at(AwakeQuality - 1) : undefined;
  }

  getRoleAttrHTTX(entry: FairyEntry<FormRow> | null, awakeAttrId = 0): FairyAttrs {
    const record = entry?.Get_Item;
    const base = record ? Config.I.Cfg_PetAMerge_Data[record.Id]?.Attr : 0;
    const UpLevAttr = setOf(base);
    const share = Config.I.Cfg_PetAMergeLev_Data[(record?.L ?? 0) - 1]?.AttrPresent ?? 0;
    for (const line of UpLevAttr.attrs) line.value = Math.floor((line.value * share) / WHOLE);
    return { ActiveAttr: setOf(base), UpLevAttr, StarUpAttr: setOf(record ? awakeAttrId : 0) };
  }

  getAllHTTXAttr(): { ActiveAttr: Attribute; fv: number } {
    const equipment = CEquipM.I;
    const worn = [...equipment.gEquipAttr(), ...equipment.gSthAttr(), equipment.gTotalStoneAttr()];
    const own = Object.values(this.getRoleAttrHTTX(this.getMergedFairy(), this.getAwakeRow()?.AwakeAttrId));
    return {
      ActiveAttr: Attribute.Sum([...worn, ...own, GradeM.I.skinAttr(FuncType.FairyCx)]),
      fv: powerOf(worn) + this.getMergePetFv(this.merge.PetAMergeId),
    };
  }

  // Skills

  setSkillInfo(skill: SkillLevel, fairyId: number): SkillInfo {
    return skillInfo(skill, this.getStarMax(fairyId).length);
  }

  setSkillInfoTXHT(skill: SkillLevel, _formId = 0): SkillInfo {
    return skillInfo(skill, this.getStarMaxHTTX().length);
  }

  gFairySknExtSkill(row: AscensionRow): string {
    return ascensionSkillText(row, this.HTFormList, this.merge.AwakeQuality);
  }

  skillsOfItem({ DetailType, DetailId }: ItemRow): GrantedSkills | null {
    const Cfg_Item = DetailType === FAIRY_DETAIL && Config.I.GetPetAInfoById(DetailId);
    if (!Cfg_Item) return null;
    return { of: 'fairy', skills: this.getFairyBattle({ Cfg_Item, Get_Item: null, State_Type: 0 }).Skills };
  }

  // Rules

  /** The bag holds a whole level, or her unlock item. */
  FayCanUp(fairyId: number): boolean {
    const entry = this.getFairyCfgById(fairyId);
    if (!entry?.Get_Item) return !!entry && held(entry.Cfg_Item.UnlockItem) > 0;
    const next = this.getLevelUpdata(entry.Get_Item.L + 1);
    if (!next || !Config.I.GetCfgItem(next.NeedItem)) return false;
    return held(next.NeedItem) >= (next.NeedTotalExp - entry.Get_Item.E) / next.AddExp;
  }

  FayCanSUp(fairyId: number): boolean {
    const entry = this.getFairyCfgById(fairyId);
    const next = entry?.Get_Item && this.getStarLevelD(fairyId, entry.Get_Item.S + 1);
    return !!next && canPay({ id: entry.Cfg_Item.StarUpItem, num: next.NeedNum });
  }

  /** `op` 1 asks about unlocking and levelling, 2 about a star. */
  FayCanOper(fairyId: number, op = 0): boolean {
    const entry = this.getFairyCfgById(fairyId) ?? this.getFairyCfgByIdHTTX(fairyId, this.HTFormList);
    if (!entry) return false;
    if (!entry.Cfg_Item.UnlockItemTatter) return true;
    if (!entry.Get_Item) return op === 1 && this.canUnlock(entry.Cfg_Item);
    return op === 1 ? this.FayCanUp(fairyId) : op === 2 && this.FayCanSUp(fairyId);
  }

  /** Enough free fairies to fill the merge positions, or once those are full the awakening positions. */
  checkCanUse(): boolean {
    const free = this.Fair_Active_Arr.filter(
      ({ Get_Item: record, Cfg_Item }) => record && !record.Use && !record.B && record.L >= Cfg_Item.UpLev,
    );
    const empty = this.emptyOf(MERGE_POSITIONS) || this.emptyOf(AWAKE_POSITIONS);
    return empty > 0 && free.length >= empty;
  }

  /** `checkCanUse`, for a position that is empty and unlocked. */
  canFill(position: number): boolean {
    const isOpen = MERGE_POSITIONS.includes(position) || this.merge.PetAMergeAwake > 0;
    return isOpen && !this.fairyAt(position) && this.checkCanUse();
  }

  canActivateMerge(): boolean {
    return !this.merge.PetAMergeActive && !this.emptyOf(MERGE_POSITIONS);
  }

  private emptyOf(positions: readonly number[]): number {
    return positions.filter((position) => !this.fairyAt(position)).length;
  }

  private canUnlock(row: Pick<FairyRow, 'UnlockItem' | 'UnlockItemTatter'>): boolean {
    return canPay(this.unlockCost(row));
  }

  private stateOf(row: FairyRow, record: PetA | null): Fairy_State {
    if (record) return record.B ? F_Fight : F_Active;
    return this.canUnlock(row) ? F_CanActive : F_NoActive;
  }

  private rebuild(changedId?: number): void {
    const entries = Config.I.Cfg_PetA_Data.map((Cfg_Item): FairyEntry => {
      const Get_Item = OwnedFairies.I.records.find(({ Id, M }) => Id === Cfg_Item.PetAId && !M) ?? null;
      return { Get_Item, Cfg_Item, State_Type: this.stateOf(Cfg_Item, Get_Item) };
    });
    const group = (state: Fairy_State) => entries.filter(({ State_Type }) => State_Type === state);
    this.Fair_Active_Arr = entries.filter(({ Get_Item }) => Get_Item);
    this.Fair_List_Arr = [
      ...group(F_CanActive).sort(sortDown),
      ...group(F_Fight),
      ...group(F_Active).sort(sortDown),
      ...group(F_NoActive).sort(sortUp),
    ];
    E.I.onE(EId.On_Fairy_List, changedId);
  }
}
