/** What levels cost and what comes back of it. The sandbox counts with the same functions, over its own tables. */
import type { Config } from '#m/cfg/Config';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';

type Tables = Pick<
  Config,
  | 'Cfg_Item_Data'
  | 'Cfg_Config_SwordSoul'
  | 'Cfg_SwordSoul_Data'
  | 'Cfg_SwordSoul_LevelUp_Data'
  | 'Cfg_SwordSoul_JingShi_Data'
>;
type Soul = { IId: number; Lev?: number };

export const costsIn = (list: string | undefined, times = 1): ItemCount[] =>
  String2Items(list).map(({ id, num }) => ({ id, num: num * times }));

export const levelOf = ({ Lev }: Soul) => Lev || 1;

/** The essence that leads from this level to the next. */
export function essenceFor(tables: Tables, soulId: number, level: number): number {
  return (tables.Cfg_SwordSoul_LevelUp_Data[level]?.Essence ?? 0) * (tables.Cfg_Item_Data[soulId]?.Quality ?? 0);
}

export function absorbed(tables: Tables, souls: readonly Soul[]): number {
  let sum = 0;
  for (const soul of souls)
    for (let level = 1; level < levelOf(soul); level++) sum += essenceFor(tables, soul.IId, level);
  return sum;
}

/** The level that the essence in the consumed souls buys for the new one, and the essence that is left. */
export function inherited(tables: Tables, soulId: number, consumed: readonly Soul[]) {
  const top = tables.Cfg_SwordSoul_LevelUp_Data.length - 1;
  let [level, left] = [1, absorbed(tables, consumed)];
  while (level < top && left >= essenceFor(tables, soulId, level)) left -= essenceFor(tables, soulId, level++);
  return { level, left };
}

/** Of a soul, or of a stack of crystals. */
export function resolveYield(tables: Tables, item: Soul & { N: number }): ItemCount[] {
  const crystal = tables.Cfg_SwordSoul_JingShi_Data[item.IId];
  if (crystal) return costsIn(crystal.Resolve, item.N);
  const back = { id: tables.Cfg_Config_SwordSoul.Essence, num: absorbed(tables, [item]) };
  return [...costsIn(tables.Cfg_SwordSoul_Data[item.IId]?.Resolve), back].filter(({ num }) => num > 0);
}
