/** How far the player has come in the dream land. Checkpoints are cleared in order, so a count tells it. */
import type { Row } from '#m/cfg/Config';
import { ChapterState, CheckPointState, type Place } from '#s/m/kuaFu/drmLnd/ids';
import { daily, isOpen, levelOf, type Player, rowsOf, slice, tables } from '#sandbox/services';
import { CHECKPOINTS, DREAM_KINDS } from '#table/dreamLand';

export type CheckPoint = Row<'Cfg_IllusionCheckPoint'>;

export const progress = slice(() => ({ cleared: {} as Partial<Record<number, number>> }));
export const today = daily(() => ({
  finished: new Set<CheckPoint>(),
  helps: {} as Partial<Record<number, number>>,
  wasInvited: false,
}));

export const clearedOf = (player: Player, type: number) => progress(player).cleared[type] ?? 0;
export const kindOf = (type: number) => DREAM_KINDS.find(({ types }) => types.includes(type));
export const chaptersOf = (type: number) => rowsOf(tables.Cfg_IllusionChapter[type]);
export const checkPointsOf = (type: number, chapterId: number) =>
  rowsOf(tables.Cfg_IllusionCheckPoint[type]?.[chapterId]);
export const checkPointAt = ([type, chapterId, id]: Place) => tables.Cfg_IllusionCheckPoint[type]?.[chapterId]?.[id];
export const stepOf = ({ ChapterId, CheckPointId }: CheckPoint) => (ChapterId - 1) * CHECKPOINTS + CheckPointId;

export function isUnlocked(player: Player, type: number): boolean {
  const kind = kindOf(type);
  if (!kind || !isOpen(player, kind.fn)) return false;
  const easier = kind.types[kind.types.indexOf(type) - 1];
  return !easier || clearedOf(player, easier) >= kind.chapters.length * CHECKPOINTS;
}

export function chapterState(player: Player, type: number, chapterId: number): ChapterState {
  const done = clearedOf(player, type) - (chapterId - 1) * CHECKPOINTS;
  if (done < 0 || !isUnlocked(player, type)) return ChapterState.locked;
  if (done >= CHECKPOINTS) return ChapterState.cleared;
  if (levelOf(player) < (tables.Cfg_IllusionChapter[type]?.[chapterId]?.NeedLevel ?? Infinity))
    return ChapterState.unmet;
  return done ? ChapterState.begun : ChapterState.open;
}

export function stateOf(player: Player, row: CheckPoint | undefined): CheckPointState {
  if (!row) return CheckPointState.locked;
  const ahead = stepOf(row) - clearedOf(player, row.IsType);
  if (ahead <= 0) return today(player).finished.has(row) ? CheckPointState.finished : CheckPointState.cleared;
  const isNext = ahead === 1 && chapterState(player, row.IsType, row.ChapterId) > ChapterState.unmet;
  return isNext ? CheckPointState.open : CheckPointState.locked;
}

export const sweepable = (player: Player, type: number) =>
  chaptersOf(type)
    .flatMap(({ ChapterId }) => checkPointsOf(type, ChapterId))
    .filter((row) => stateOf(player, row) === CheckPointState.cleared);
