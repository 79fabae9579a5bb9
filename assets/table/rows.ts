/** Shorthands for the sample rows of lines that grow. */
import type { Sample } from '#m/cfg/tables/index';
import { Cfg_Attr_Relation } from './attributes';

const SHOP_SOURCE = '4';
const SHIMMERS_FROM = 5;

export const range = (length: number, first = 1) => Array.from({ length }, (_, at) => first + at);

/** The first level of each of the server's days from the second on. */
const LEVELS_BY_DAY = [20, 30, 38, 45, 50, 55, 60, 65, 70, 75, 80, 85, 95];

/**
 * A function with a window of its own, and what else its row says. Each day of a young server opens a handful, however
 * fast a player is: after the first rebirth no level limit holds any more.
 */
export function fn(Id: number, Name: string, LimitLv = 0, more: Sample<'Cfg_Client_Func_Data'>[number] = {}) {
  const daysBefore = LEVELS_BY_DAY.filter((level) => level <= LimitLv).length;
  return { Id, FuncId: Id, UI: Id, Name, LimitLv, LimitDay: daysBefore && daysBefore + 1, ...more };
}

/** The rows of a table of settings. */
export const settings = <Value>(values: Record<string, Value>) =>
  Object.entries(values).map(([CfgKey, CfgValue]) => ({ CfgKey, CfgValue }));

/** A set of health, attack and defence, each `size` times its share. */
export function setOf(Id: number, size: number, shares: readonly number[] = [10, 1, 0.6]) {
  const [Attr_1, Attr_2, Attr_3] = shares.map((share) => Math.round(share * size));
  return { Id, Attr_1, Attr_2, Attr_3 };
}

/** What a set of attributes adds to the fight value. */
export const worthOf = (set: Record<string, number>) =>
  Math.floor(
    Cfg_Attr_Relation.reduce((sum, { Id, FightValue }) => sum + (set[`Attr_${Id}`] ?? 0) * (FightValue ?? 0), 0),
  );

/** Goods that one function takes: a shop says from when on it is open, and the bag leads there. */
export const usedIn = <T extends object>(ClientFunc: number, rows: readonly T[]) =>
  rows.map((row) => ({ ClientFunc, ...row }));

/** A material that stacks and that the shop sells. */
export function goods(Id: number, Name: string, picture: number | string, Quality: number, Description: string) {
  const look = { PicID: String(picture), Quality, Flash_Quality: Quality >= SHIMMERS_FROM ? Quality : 0 };
  return { Id, Name, Description, ...look, Type: 2, TypeDes: 2, IsPlie: 1, ItemSort: 10, FromID: SHOP_SOURCE };
}
