/** What the tables alone say about sword souls. */
import { Config, rowsOf } from '#m/cfg/Config';
import { type ItemCount, numbersOf } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { Attr, type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { HeldItem } from '#s/m/bag/BagM';
import { essenceFor, levelOf } from './soulCosts';

export const soulRow = (soulId: number) => Config.I.Cfg_SwordSoul_Data[soulId];
export const stepRow = (stepId: number) => Config.I.Cfg_SwordSoul_StarUp_Data[stepId];
export const cellIds = () => rowsOf(Config.I.Cfg_SwordSoul_Cell_Data).map(({ Id }) => Id);
export const floorOf = (conditionId = 0) => Config.I.Cfg_LimitCondition_Data[conditionId]?.Param2 ?? 0;
export const getNextLimitFloor = (cellId: number) =>
  floorOf(Config.I.Cfg_SwordSoul_Cell_Data[cellId]?.LimitConditionId);
export const isCoreCell = (cellId: number) => Boolean(Config.I.Cfg_SwordSoul_Cell_Data[cellId]?.LimitCoreType);
export const isCoreSoul = (soulId: number) => Boolean(soulRow(soulId)?.CoreType);
export const isJingShi = (itemId: number) => itemId in Config.I.Cfg_SwordSoul_JingShi_Data;
export const isTlFullById = (stepId: number) => !stepRow(stepId + 1);
export const getMaxStar = () => Math.max(0, ...rowsOf(Config.I.Cfg_SwordSoul_StarUp_Data).map(({ Star }) => Star));
export const getLimitFloorShowDescById = (soulId: number) => `剑魂塔${getLimitFloorById(soulId)}层解锁`;

export function getLimitFloorById(soulId: number): number {
  const group = Config.I.Cfg_SwordSoul_TuJian_Data.find(({ SwordSoulId }) => numbersOf(SwordSoulId).includes(soulId));
  return floorOf(group?.LimitConditionId);
}

/** Two souls are of a kind when they share an attribute. */
export function isSameAttr(a = '', b = ''): boolean {
  return numbersOf(a).some((kind) => numbersOf(b).includes(kind));
}

export function isBestSoulItem(a?: HeldItem | null, b?: HeldItem | null): boolean {
  if (!a || !b) return false;
  const [ours, theirs] = [a, b].map(({ cfg_Item }) => soulRow(cfg_Item.Id)?.AttrType);
  const lead = a.cfg_Item.Quality - b.cfg_Item.Quality;
  if (!isSameAttr(ours, theirs) || lead < 0) return false;
  return lead > 0 || numbersOf(ours).length > numbersOf(theirs).length || levelOf(a.itemData) > levelOf(b.itemData);
}

/** The best first. */
export const soulOrder = (a: HeldItem, b: HeldItem) =>
  b.cfg_Item.Quality - a.cfg_Item.Quality || levelOf(b.itemData) - levelOf(a.itemData) || b.cfg_Item.Id - a.cfg_Item.Id;

/** Nothing above the top level. */
export function getSwordSoulAttr(soulId: number, level: number): Attribute | undefined {
  const row = soulRow(soulId);
  const step = Config.I.Cfg_SwordSoul_LevelUp_Data[level];
  if (!row || !step) return undefined;
  const set = AttrModel.GetAttrSwordSoul(soulId);
  set.attrs.push(...AttrModel.GetAttrByFeatureId(row.FeatureId).attrs, ...AttrModel.GetAttrByAttrAdd(row.AttrAdd));
  return set.mul_ls(1 + step.AttrPercent / WHOLE);
}

export const attrOf = ({ itemData }: HeldItem) => getSwordSoulAttr(itemData.IId, levelOf(itemData));

export function getSoulLevelUpCost(soulId: number, level: number): ItemCount[] {
  const num = Config.I.Cfg_SwordSoul_LevelUp_Data[level + 1] ? essenceFor(Config.I, soulId, level) : 0;
  return num ? [{ id: Config.I.Cfg_Config_SwordSoul.Essence, num }] : [];
}

/** The recipes by the quality of what they make, the lowest first. */
export function getHeCheng(): { quality: number; ids: number[] }[] {
  const ids = rowsOf(Config.I.Cfg_SwordSoul_HeCheng_Data).map(({ Id }) => Id);
  const qualityOf = (id: number) => Config.I.GetCfgItem(id)?.Quality ?? 0;
  const qualities = [...new Set(ids.map(qualityOf))].sort((a, b) => a - b);
  return qualities.map((quality) => ({ quality, ids: ids.filter((id) => qualityOf(id) === quality) }));
}

export const masterBonus = (level: number) => (Config.I.Cfg_SwordSoul_Strength_Data[level]?.AttrPercent ?? 0) / WHOLE;

function asPercentage(entry: Attr): Attr {
  const { attrType, isPer, key, name, value } = entry;
  if (isPer || !((attrType >= 19 && attrType <= 22) || (attrType >= 51 && attrType <= 99))) return entry;
  const { num_unit, str_unit } = AttrModel.getUnit(key);
  return new Attr({ key, name: `${name}+{0}${str_unit}`, value: value / num_unit, isPer: true });
}

/** A kind's catalogue set at a step, under a master of that level. */
export function catalogueAttr(soulId: number, stepId: number, masterLevel: number): Attribute | undefined {
  const row = soulRow(soulId);
  if (!row) return undefined;
  const set = AttrModel.GetAttribute(row.TuluAttrId);
  if (set.attrs.length === 0) set.attrs.push(...AttrModel.GetAttrByFeatureId(row.FeatureId).attrs);
  set.attrs = [...set.attrs, ...AttrModel.GetAttrByAttrAdd(row.AttrAdd)].map(asPercentage);
  const own = (stepRow(stepId)?.AttrPercent ?? 0) / WHOLE;
  return set.mul_ls(Math.min(stepId, 1) + own + (stepId > 0 ? masterBonus(masterLevel) : 0));
}
