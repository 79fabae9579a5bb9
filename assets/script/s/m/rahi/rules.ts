/** The rules of an alien beast and its name plate, over any player's record. The sandbox plays by them too. */
import type { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { numbersOf } from '#m/uts/itemTexts';
import type { PlayerAlien } from '#types/proto';
import { SuitEffect } from './ids';

type Tables = Pick<Config, Extract<keyof Config, `Cfg_MP${string}` | `Cfg_Alien${string}`>>;
/** Missing until the first part is worn. */
export type AlienRecord = PlayerAlien | null | undefined;

export const partsOf = (tables: Tables, plateId: number) => rowsOf(tables.Cfg_MP_Part[plateId]);
export const partOf = (record: AlienRecord, position: number) => record?.PosData.find(({ Pos }) => Pos === position);
export const wornOf = (record: AlienRecord) => record?.PosData.filter(({ Wear }) => Wear) ?? [];
export const starRow = (tables: Tables, plateId: number, position: number, star: number) =>
  tables.Cfg_MP_Star[`${plateId}_${position}`]?.[star];
export const strengthRow = (tables: Tables, position: number, level: number) =>
  tables.Cfg_MP_Strength[`${position}_${level}`];

export function unwornOf(tables: Tables, plateId: number, record: AlienRecord) {
  return partsOf(tables, plateId).filter(({ Pos }) => !partOf(record, Pos)?.Wear);
}

/** The worn part that is strengthened next: the lowest, and of equals the first. */
export const weakestOf = (record: AlienRecord) =>
  wornOf(record)
    .sort((a, b) => a.SL - b.SL || a.Pos - b.Pos)
    .at(0);

/** How many parts have the strengthen level that the next master stage asks for. */
export function masterProgress(tables: Tables, plateId: number, record: AlienRecord) {
  const next = tables.Cfg_MP_Master[(record?.SMLev ?? 0) + 1];
  const reached = wornOf(record).filter(({ SL }) => SL >= (next?.NeedLevel ?? 0)).length;
  const all = partsOf(tables, plateId).length;
  return { next, reached, all, isDue: Boolean(next) && all > 0 && reached >= all };
}

/** The suit steps that the worn parts have reached and that have this kind of effect. */
export function suitSteps(tables: Tables, record: AlienRecord, effect: SuitEffect) {
  const count = wornOf(record).length;
  const steps = rowsOf(tables.Cfg_MP_Suit[record?.MPId ?? 0]);
  return steps.filter(({ Count, Effect }) => Count <= count && numbersOf(Effect).includes(effect));
}

/** The ids of the plate's attribute sets, by where they come from. `percent` of `base` counts with the suit. */
export function plateSets(tables: Tables, record: AlienRecord) {
  const worn = wornOf(record);
  const atStar = (position: number, star: number) => starRow(tables, record?.MPId ?? 0, position, star)?.AttrId ?? 0;
  return {
    suit: suitSteps(tables, record, SuitEffect.attributes).map(({ AttrId }) => AttrId),
    percent: suitSteps(tables, record, SuitEffect.percent).reduce((sum, { Percent }) => sum + Percent, 0),
    base: worn.map(({ Pos }) => atStar(Pos, 1)),
    strength: worn.map(({ Pos, SL }) => strengthRow(tables, Pos, SL)?.AttrId ?? 0),
    master: tables.Cfg_MP_Master[record?.SMLev ?? 0]?.AttrId ?? 0,
    stars: worn.map(({ Pos, Star }) => atStar(Pos, Star || 1)),
  };
}

const starsOf = (tables: Tables, plateId: number, position = 1) => rowsOf(tables.Cfg_MP_Star[`${plateId}_${position}`]);

export const topStar = (tables: Tables, plateId: number) => starsOf(tables, plateId).at(-1)?.Star ?? 1;

/** `nextStar` is 0 at the top. */
export function skillLevelAt(tables: Tables, plateId: number, star: number, most = topStar(tables, plateId)) {
  const curlev = starRow(tables, plateId, 1, star)?.SkillLev || 1;
  const next = starsOf(tables, plateId).find((row) => row.SkillLev > curlev && row.Star <= most);
  return { curlev, nextStar: next?.Star ?? 0 };
}

/** The stars above this one at which the skills rise. */
export function risesAbove(tables: Tables, plateId: number, position: number, star: number) {
  return starsOf(tables, plateId, position).filter(
    (row, at, rows) => row.Star > star && row.SkillLev > rows[at - 1]?.SkillLev,
  );
}
