/** The sword souls' rules, over the records of whoever owns them. */
import { Config, rowsOf } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { percentFormat } from '#m/uts/placeholders';
import type { Attribute } from '#s/com/attr/AttrModel';
import type { HeldItem } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import type { SwordSoulInfo } from '#types/proto';
import * as rows from './rows';
import { costsIn } from './soulCosts';

/** Whose souls the rules look at: the role's, or a viewed player's. */
export interface SoulOwner {
  record(): SwordSoulInfo | null;
  /** Inlaid or not. */
  souls(): readonly HeldItem[];
  /** The best cleared floor of the tower. */
  floor(): number;
  /** The base fight value of the worn role equipment. */
  gearValue(): number;
}

const IDLE_SOULS = ['经验', '金币'];
const HARVEST = '圣·丰收';
const SET_PART = 1;

export const soulById = (owner: SoulOwner, id = '') => owner.souls().find(({ itemData }) => itemData.Id === id);
export const getSwordSoulCellByCellId = (owner: SoulOwner, cellId: number) =>
  owner.record()?.SwordSoulCells.find(({ CellId }) => CellId === cellId);
export const soulIn = (owner: SoulOwner, cellId: number) =>
  soulById(owner, getSwordSoulCellByCellId(owner, cellId)?.ItemId);
export const isInlaid = (owner: SoulOwner, { itemData }: HeldItem) =>
  Boolean(owner.record()?.SwordSoulCells.some(({ ItemId }) => ItemId === itemData.Id));
export const getEquipSouls = (owner: SoulOwner) => owner.souls().filter((soul) => isInlaid(owner, soul));
export const getUnEquipSouls = (owner: SoulOwner) => owner.souls().filter((soul) => !isInlaid(owner, soul));
export const isUnlockById = (owner: SoulOwner, soulId: number) => rows.getLimitFloorById(soulId) <= owner.floor();
export const getTlLevelId = (owner: SoulOwner, soulId: number) =>
  owner.record()?.Tulu.find(({ k }) => k === soulId)?.v ?? 0;
export const getTlStrengthLv = (owner: SoulOwner) => owner.record()?.StrengthLv ?? 0;
export const getTlsByLevelId = (owner: SoulOwner, stepId: number) =>
  owner.record()?.Tulu.filter(({ v }) => v >= stepId) ?? [];

export function getNextLimitOpenCellid(owner: SoulOwner): number | undefined {
  const closed = rows.cellIds().filter((id) => rows.getNextLimitFloor(id) > owner.floor());
  return closed.sort((a, b) => rows.getNextLimitFloor(a) - rows.getNextLimitFloor(b))[0];
}

/** Names the group after the last one that is passed; empty when there is none. */
export function getNextOpenSoulDesc(owner: SoulOwner): string {
  const groups = Config.I.Cfg_SwordSoul_TuJian_Data.slice(1).filter(({ LimitConditionId }) => LimitConditionId);
  const passed = groups.findLastIndex(({ LimitConditionId }) => owner.floor() > rows.floorOf(LimitConditionId));
  const next = passed >= 0 && groups[passed + 1];
  if (!next) return '';
  const name = Config.I.GetCfgItem(numbersOf(next.SwordSoulId)[0])?.Name;
  return percentFormat(`${next.Desc}——%s`, rows.floorOf(next.LimitConditionId), name);
}

export function isSameInfo(owner: SoulOwner, instanceId: string): boolean {
  const soulId = soulById(owner, instanceId)?.cfg_Item.Id ?? 0;
  const kinds = rows.soulRow(soulId)?.AttrType;
  return getEquipSouls(owner).some(
    ({ cfg_Item }) => cfg_Item.Id === soulId || rows.isSameAttr(kinds, rows.soulRow(cfg_Item.Id)?.AttrType),
  );
}

/** What a slot offers: its own soul, then the usable, those of an inlaid kind, and the locked. */
export function getAllSortSouls(owner: SoulOwner, currentId = '', coreType = 0): HeldItem[] {
  const souls = owner.souls().filter(({ cfg_Item }) => (rows.soulRow(cfg_Item.Id)?.CoreType ?? 0) === coreType);
  souls.sort(rows.soulOrder);
  if (coreType) return souls;
  const current = soulById(owner, currentId);
  const groupOf = (soul: HeldItem) => {
    if (!isUnlockById(owner, soul.cfg_Item.Id)) return 3;
    if (soul === current) return 0;
    return !isSameInfo(owner, soul.itemData.Id) || rows.isBestSoulItem(soul, current) ? 1 : 2;
  };
  const groups = new Map(souls.map((soul) => [soul, groupOf(soul)]));
  return souls.sort((a, b) => Number(groups.get(a)) - Number(groups.get(b)));
}

/** One entry for each soul that a recipe takes: a distinct one of the owner's, spare before inlaid, or none. */
export function recipeSouls(owner: SoulOwner, resultId: number, spent?: ReadonlySet<string>) {
  const souls = [...getUnEquipSouls(owner).sort(rows.soulOrder), ...getEquipSouls(owner)];
  const left = souls.filter(({ itemData }) => !spent?.has(itemData.Id));
  const ids = costsIn(Config.I.Cfg_SwordSoul_HeCheng_Data[resultId]?.NeedItem).flatMap(({ id, num }) =>
    Array<number>(num).fill(id),
  );
  return ids.map((id): { id: number; soul?: HeldItem } => {
    const at = left.findIndex(({ cfg_Item }) => cfg_Item.Id === id);
    return { id, soul: at < 0 ? undefined : left.splice(at, 1)[0] };
  });
}

function gearValueOf(owner: SoulOwner, soulId: number, factor: number): number {
  const parts = Config.I.Cfg_Feature_Data[rows.soulRow(soulId)?.FeatureId ?? 0] ?? [];
  const sets = parts.flatMap(
    ({ ObjType, ObjId }) => (ObjType === SET_PART && Config.I.Cfg_Attribute_Data[ObjId]) || [],
  );
  const raise = sets.reduce(
    (sum, { GradeType, GradeAdd }) => sum + (GradeType === FuncType.RoleEquip ? GradeAdd : 0),
    0,
  );
  return Math.floor((owner.gearValue() * raise * factor) / WHOLE);
}

export function getEquipRoleFightValue(owner: SoulOwner, soulId: number, level: number): number {
  return gearValueOf(owner, soulId, 1 + (Config.I.Cfg_SwordSoul_LevelUp_Data[level]?.AttrPercent ?? 0) / WHOLE);
}

export function getTlEquipRoleFightValue(owner: SoulOwner, soulId: number, stepId: number): number {
  const own = (rows.stepRow(stepId)?.AttrPercent ?? 0) / WHOLE;
  return gearValueOf(owner, soulId, 1 + own + rows.masterBonus(getTlStrengthLv(owner)));
}

/** Raises the set by what the inlaid boost souls add, and answers it. */
export function getAddAttr(owner: SoulOwner, set: Attribute): Attribute {
  const boosters = getEquipSouls(owner).filter(({ cfg_Item }) => rows.soulRow(cfg_Item.Id)?.AttrAdd);
  for (const boost of boosters.flatMap((soul) => rows.attrOf(soul)?.attrs.filter(({ isPer }) => isPer) ?? [])) {
    for (const entry of set.attrs) {
      if (!entry.isPer && entry.key === boost.key) entry.value = Math.floor(entry.value * (1 + boost.value / 100));
    }
  }
  return set.mul_ls(1);
}

export function getTlAttr(owner: SoulOwner, soulId: number, stepId: number, withMaster = true) {
  return rows.catalogueAttr(soulId, stepId, withMaster ? getTlStrengthLv(owner) : 0);
}

function gainsOf(set: Attribute | undefined): Attribute[] {
  if (set) set.attrs = set.attrs.filter(({ attrType }) => !attrType);
  return set?.attrs.length ? [set] : [];
}

export function getSwordSoulGuaJiAttrs(owner: SoulOwner): Attribute[] {
  return getEquipSouls(owner).flatMap((soul) => {
    const { Name } = soul.cfg_Item;
    if (Name === HARVEST) return gainsOf(rows.attrOf(soul));
    return (IDLE_SOULS.includes(Name) && rows.attrOf(soul)) || [];
  });
}

export function getTuluGuaJiAttrs(owner: SoulOwner): Attribute[] {
  return getTlsByLevelId(owner, 1).flatMap(({ k, v }) => gainsOf(getTlAttr(owner, k, v)));
}

/** The catalogue lists the unlocked kinds that have a set or a gain there, the best first. */
export function catalogueIds(owner: SoulOwner): number[] {
  const qualityOf = (id: number) => Config.I.GetCfgItem(id)?.Quality ?? 0;
  const kinds = rowsOf(Config.I.Cfg_SwordSoul_Data).filter(({ Id, CoreType }) => !CoreType && isUnlockById(owner, Id));
  return kinds.map(({ Id }) => Id).sort((a, b) => qualityOf(b) - qualityOf(a));
}
