/** The rules of a star map over levels handed in, whoever's they are. The sandbox applies them too. */
import { type Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { numbersOf, str2Array } from '#m/uts/itemTexts';
import { RId } from '#s/m/redDot/RId';
import { GearCondition, StarState } from './ids';

export type StarRow = Row<'Cfg_StarPos_Data'>;
/** By position. */
export type StarLevels = Keyed<number>;

export const GRID = { columns: 22, step: 59, margin: 53.5, idsPerMap: 10_000, width: 1336, height: 2070 };
export const RINGS = [
  { posBase: 3000, count: 24, radius: 232 },
  { posBase: 2000, count: 16, radius: 164 },
  { posBase: 1000, count: 8, radius: 87 },
];

/** Without a gear, the badge of the whole kind. */
export const starBadge = (type: number, gear = 0) => RId.StarRoad_Base + 100 * type + gear;

export const prerequisitesOf = ({ PrePos }: StarRow) => (PrePos ? numbersOf(PrePos) : []);

export const totalOf = (levels: StarLevels) => Object.values(levels).reduce<number>((sum, level = 0) => sum + level, 0);

export function stateOf(row: StarRow, levels: StarLevels): StarState {
  if (levels[row.Pos]) return StarState.active;
  const before = prerequisitesOf(row);
  return before.length === 0 || before.some((pos) => levels[pos]) ? StarState.reachable : StarState.locked;
}

/** The condition of a gear, if the levels of the gear before do not meet it. */
export function unmetCondition({ PreId, Unlock }: Row<'Cfg_StarLock'>, before: StarLevels) {
  const [{ a: type = 0, b: value = 0 } = {}] = PreId ? str2Array(Unlock) : [];
  const isUnmet =
    type === GearCondition.level ? totalOf(before) < value : type === GearCondition.position && !before[value];
  return isUnmet ? { type, value } : undefined;
}

/** What the next reset costs after that many; empty where it costs nothing. */
export function resetPrice({ Cfg_StarReset }: Pick<Config, 'Cfg_StarReset'>, times: number): string {
  const priced = rowsOf(Cfg_StarReset).flat();
  return priced.find(({ MinTimes, MaxTimes, Items }) => Items && MinTimes <= times && times <= MaxTimes)?.Items ?? '';
}

/** Where a position of the super star system lies, from the map's top left corner. */
export function gridPoint(pos: number) {
  const cell = pos % GRID.idsPerMap;
  const column = cell % GRID.columns || GRID.columns;
  return { x: GRID.margin + GRID.step * (column - 1), y: -GRID.margin - GRID.step * Math.floor(cell / GRID.columns) };
}
