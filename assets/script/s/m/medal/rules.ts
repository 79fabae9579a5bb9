/** The rules of medals that client and server share, over the tables that are handed in. */
import type { Config, Row } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';

/** How many stars the count has earned. An honour has no targets, and counts as one star once it is owned. */
export function starsOf({ Targets }: Row<'Cfg_Medal'>, count: number): number {
  return Targets ? numbersOf(Targets).filter((target) => count >= target).length : Math.min(count, 1);
}

/** A task waits for the medal of the one before it. */
export function isTaskOpen(
  { Cfg_MedalTask }: Pick<Config, 'Cfg_MedalTask'>,
  { PreId }: Pick<Row<'Cfg_MedalTask'>, 'PreId'>,
  owns: (medalId: number) => boolean,
): boolean {
  const before = Cfg_MedalTask[PreId];
  return !before || owns(before.MedalId);
}
