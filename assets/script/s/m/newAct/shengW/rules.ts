/** What the relic tables say. The sandbox counts with the same functions, over its own tables. */
import { type Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';

type Tables = Pick<
  Config,
  | 'Cfg_Config_ShengWu_Data'
  | 'Cfg_Grade_ShengHen_Data'
  | 'Cfg_Item_Data'
  | 'Cfg_ShengHen_Data'
  | 'Cfg_SWEquipStrength_Data'
  | 'Cfg_SW_EquipName_Data'
  | 'Cfg_SW_SuitSkill_Data'
  | 'Cfg_SW_Suit_Data'
>;

const SMELTED_BY_LEVEL = 'ShengWuSmelt';
const STRENGTH_CAPS = 'ShengWuStrengthMax';

/** How many relics each slot of resonance counts. */
export const SUIT_PIECES = [2, 4, 6];

const settingOf = (tables: Tables, key: string) => tables.Cfg_Config_ShengWu_Data[key]?.CfgValue ?? '';

export const capacityOf = (tables: Tables) => Number(settingOf(tables, 'ShengWuMaxNum'));
export const partsOf = (tables: Tables) => rowsOf(tables.Cfg_SW_EquipName_Data).map(({ Part }) => Part);
export const marksOf = (tables: Tables) => rowsOf(tables.Cfg_ShengHen_Data).map(({ Id }) => Id);

/** By relic level: how far its slot can be strengthened. */
export const strengthCaps = (tables: Tables) => numbersOf(settingOf(tables, STRENGTH_CAPS));

/** In ascending order. */
export const strengthRows = (tables: Tables, part: number) =>
  rowsOf(tables.Cfg_SWEquipStrength_Data)
    .filter((row) => row.Part === part)
    .sort((a, b) => a.LevelMin - b.LevelMin);

export const strengthRow = (tables: Tables, part: number, level: number) =>
  strengthRows(tables, part).find(({ LevelMin, LevelMax }) => LevelMin <= level && level <= LevelMax);

/** One set for each level that the slot has. */
export function strengthSets(tables: Tables, part: number, level: number): number[] {
  return strengthRows(tables, part).flatMap(({ LevelMin, LevelMax, AttrId }) =>
    Array<number>(Math.max(0, Math.min(level, LevelMax) - LevelMin + 1)).fill(AttrId),
  );
}

/** For each slot of resonance the best suit that these relics make; 0 for none. */
export function suitsWith(tables: Tables, relics: readonly { IId: number }[]): number[] {
  const rows = relics.flatMap(({ IId }) => tables.Cfg_Item_Data[IId] ?? []);
  const step = ({ Level, Star }: { Level: number; Star: number }) => Level * 100 + Star;
  const isMade = (suit: { Level: number; StarNum: number; EquipNum: number }) =>
    rows.filter((row) => step(row) >= step({ ...suit, Star: suit.StarNum })).length >= suit.EquipNum;
  return SUIT_PIECES.map((pieces) => {
    const made = rowsOf(tables.Cfg_SW_Suit_Data).filter((suit) => suit.EquipNum === pieces && isMade(suit));
    return made.sort((a, b) => b.Id - a.Id)[0]?.Id ?? 0;
  });
}

/** How much the attained suits multiply the mark's own set and theirs. */
export function suitTimes(tables: Tables, markId: number, suits: readonly number[]): number {
  const rates = suits.map((suit) => tables.Cfg_SW_SuitSkill_Data[`${markId}_${suit}`]?.Rate ?? 0);
  return rates.reduce((sum, rate) => sum + rate / WHOLE, 1);
}

/** A relic of a higher star is worth the three of which it was made, times over. */
export function smelted(tables: Tables, relics: readonly { IId: number }[]): Keyed<number> {
  const yields: Keyed<number> = {};
  const byLevel = settingOf(tables, SMELTED_BY_LEVEL).split('|');
  for (const { IId } of relics) {
    const { Level = 0, Star = 1 } = tables.Cfg_Item_Data[IId] ?? {};
    const { id, num } = String2Item(byLevel[Level - 1]);
    if (id) yields[id] = (yields[id] ?? 0) + num * 3 ** (Math.max(1, Star) - 1);
  }
  return yields;
}
