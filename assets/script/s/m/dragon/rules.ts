/** What follows from the tables for any player's dragon and souls. The sandbox plays by the same rules. */
import type { Config, Row } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import type { SLData } from '#types/proto';
import { EXP_SOUL, NODES } from './ids';

export type Tables = Pick<
  Config,
  | 'Cfg_SL_Data'
  | 'Cfg_SL_Star_Data'
  | 'Cfg_SL_Soul_Data'
  | 'Cfg_SL_Soul_LevelUp_Data'
  | 'Cfg_SL_Soulkong'
  | 'Cfg_DragonBuy'
>;
export type DragonRecord = Pick<SLData, 'Grade' | 'Lev' | 'LevExp' | 'Star' | 'Node'>;
export type GradeRow = Row<'Cfg_SL_Data'>;

/** A step of cultivation: its grade, the experience that fills it, and the level and grade that give its attributes. */
export interface Step {
  dat: GradeRow;
  exp: number;
  level: number;
  grade: number;
}

// Cultivation

const LAST_LEVEL = 80;

export function currentStep(tables: Tables, { Grade, Lev }: DragonRecord): Step | null {
  const dat = tables.Cfg_SL_Data[Grade];
  if (!dat) return null;
  const exp = dat.NextLevExp1 + dat.NextLevExp2 * (Lev < dat.MaxLev ? Lev : Lev - 1);
  if (Lev > 0) return { dat, exp, level: Lev, grade: Grade };
  return { dat, exp, level: tables.Cfg_SL_Data[Grade - 1]?.MaxLev ?? 0, grade: Grade - 1 };
}

export function nextStep(tables: Tables, { Grade: grade, Lev }: DragonRecord): Step | null {
  const dat = tables.Cfg_SL_Data[grade];
  const higher = tables.Cfg_SL_Data[grade + 1];
  if (dat && Lev < dat.MaxLev) return { dat, exp: dat.NextLevExp1 + dat.NextLevExp2 * Lev, level: Lev + 1, grade };
  return dat && higher ? { dat: higher, exp: higher.NextLevExp1, level: Lev, grade } : null;
}

/** The experience in the level's bar. The last level of a long grade counts as full. */
export const barOf = ({ exp }: Pick<Step, 'exp'>, { Lev, LevExp }: DragonRecord) => (Lev === LAST_LEVEL ? exp : LevExp);

/** Nothing more can be fed before the advance. */
export function isGradeFull(tables: Tables, record: DragonRecord): boolean {
  const now = currentStep(tables, record);
  const next = nextStep(tables, record);
  return !now || !next || (next.dat !== now.dat && barOf(now, record) >= now.exp);
}

/** Both must be reached, each on its own. */
export function admitsTo({ Reborn }: GradeRow, rebirth: number, breaks: number): boolean {
  const [least = 0, leastBreaks = 0] = Reborn.split('|').map(Number);
  return rebirth >= least && breaks >= leastBreaks;
}

// Stars

export const starRow = (tables: Tables, star: number, node: number) => tables.Cfg_SL_Star_Data[`${star}_${node}`];

const placeOf = (star: number, node: number) => star * (NODES + 1) + node;

export const litNodes = (tables: Tables, star: number, node: number) =>
  rowsOf(tables.Cfg_SL_Star_Data).filter(({ Star, Node }) => placeOf(Star, Node) <= placeOf(star, node));

/** What the next step takes: a node, or after the last node the next star. Empty at the top. */
export function starCost(tables: Tables, { Star, Node }: DragonRecord): string {
  const nextStar = starRow(tables, Star + 1, 0);
  if (!nextStar) return '';
  return Node < NODES ? (starRow(tables, Star, Node + 1)?.BreakCostItem ?? '') : nextStar.StarCostItem;
}

/** Every star skill in its place, with the level reached and the step that raises it next. */
export function starSkills(tables: Tables, star: number, node: number) {
  const skills: { id: number; level: number; next: { Star: number; Node: number } | null }[] = [];
  const raising = rowsOf(tables.Cfg_SL_Star_Data).filter(({ Skills }) => Skills);
  for (const { Star, Node, Skills, IndexStrArr } of raising.sort((a, b) => a.Star - b.Star || a.Node - b.Node)) {
    for (const [at, { id, num }] of String2Items(Skills).entries()) {
      const index = Number(IndexStrArr[at]);
      skills[index] ??= { id, level: 0, next: null };
      if (placeOf(Star, Node) <= placeOf(star, node)) skills[index].level = num;
      else skills[index].next ??= { Star, Node };
    }
  }
  return skills;
}

// Souls

export const isExpSoul = (tables: Tables, itemId: number) => tables.Cfg_SL_Soul_Data[itemId]?.SoulType === EXP_SOUL;

/** The price of that one level; 0 above the curve's top. */
export const levelPrice = (tables: Tables, curve: string, level: number) =>
  Number(tables.Cfg_SL_Soul_LevelUp_Data[level]?.[curve as 'Exp1']) || 0;

/** The level that so much experience has reached, and what is left inside it. */
export function levelAt(tables: Tables, curve: string, totalExp: number): { level: number; exp: number } {
  let [level, exp] = [0, totalExp];
  for (
    let price = levelPrice(tables, curve, 1);
    price > 0 && exp >= price;
    price = levelPrice(tables, curve, level + 1)
  ) {
    exp -= price;
    level++;
  }
  return { level, exp };
}

export const topLevel = (tables: Tables, itemId: number) =>
  levelAt(tables, tables.Cfg_SL_Soul_Data[itemId]?.LevelUpField ?? '', Number.POSITIVE_INFINITY).level;

/** By how much a level multiplies a soul's base attributes. */
export const levelFactor = (tables: Tables, level: number) =>
  1 + (tables.Cfg_SL_Soul_LevelUp_Data[level]?.BaseAttrMulti ?? 0) / WHOLE;

export const skillLevelAt = (tables: Tables, level: number) =>
  tables.Cfg_SL_Soul_LevelUp_Data[level || 1]?.SkillLevel ?? 1;

type Soul = { IId: number; N?: number; TotalExp?: number };

/** The experience that devouring a soul, or a whole stack, gives. */
export const foodValue = (tables: Tables, { IId, N = 1, TotalExp = 0 }: Soul) =>
  (tables.Cfg_SL_Soul_Data[IId]?.OutExp ?? 0) * N + TotalExp;

/** The largest first. */
export const expSoulRows = (tables: Tables) =>
  rowsOf(tables.Cfg_SL_Soul_Data)
    .filter(({ SoulType, OutExp }) => SoulType === EXP_SOUL && OutExp > 0)
    .sort((a, b) => b.OutExp - a.OutExp);

export function decomposeYield(tables: Tables, souls: readonly Soul[]): { IId: number; N: number }[] {
  const counts = new Map<number, number>();
  const add = (id: number, count: number) => count > 0 && counts.set(id, (counts.get(id) ?? 0) + count);
  let exp = souls.reduce((sum, { TotalExp = 0 }) => sum + TotalExp, 0);
  for (const { Id, OutExp } of expSoulRows(tables)) {
    add(Id, Math.floor(exp / OutExp));
    exp %= OutExp;
  }
  for (const { IId } of souls)
    for (const { id, num } of String2Items(tables.Cfg_SL_Soul_Data[IId]?.OutItemInfo)) add(id, num);
  return [...counts].map(([IId, N]) => ({ IId, N }));
}

/** The chance that a slot's skill comes into play, in ten-thousandths. Undefined for an unknown slot. */
export function slotOdds(tables: Tables, pos: number, wears: (skinId: number) => boolean): number | undefined {
  const row = tables.Cfg_SL_Soulkong[pos];
  return row && String2Items(row.SkinOdd).reduce((odds, { id, num }) => odds + (wears(id) ? num : 0), row.PosOdd);
}

// The wish

export const FULL_PRICE = 10;

/** The tier of a wish coin that is bought after so many others. */
export const tierOf = (tables: Tables, currency: number, bought: number) =>
  tables.Cfg_DragonBuy[currency]?.findLast(({ Times_Min, Times_Max }) => Times_Min <= bought && bought <= Times_Max);

/** What the next coins cost together. Undefined when not so many are for sale. */
export function priceOfCoins(tables: Tables, currency: number, bought: number, count: number): number | undefined {
  let total = 0;
  for (let at = bought; at < bought + count; at++) {
    const tier = tierOf(tables, currency, at);
    if (!tier) return undefined;
    total += Math.ceil((tier.Price * (tier.Discount || FULL_PRICE)) / FULL_PRICE);
  }
  return total;
}
