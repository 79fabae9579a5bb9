import type { Row } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';

/** How many stars the count has earned. An honour has no targets, and counts as one star once it is owned. */
export function starsOf({ Targets }: Row<'Cfg_Medal'>, count: number): number {
  return Targets ? numbersOf(Targets).filter((target) => count >= target).length : Math.min(count, 1);
}
