/*
 * Gives each grade line's equipment ten refinement levels. Items with IsPlie are dropped before
 * counting, so EquipPart numbers only the remaining ones, and parts of equal level share one
 * attribute set.
 */
import type { Sample } from '#m/cfg/tables/index';
import { LINES } from './grade';
import { range, setOf } from './rows';

const LEVELS = 10;
const SETS = 10_801_000;

/** What a refined piece of a line's equipment adds. */
export const Cfg_GradeEquipHJ: Sample<'Cfg_GradeEquipHJ_Data'> = LINES.flatMap(({ pills, items }) =>
  items
    .filter(({ IsPlie }) => !IsPlie)
    .flatMap((_, at) =>
      range(LEVELS).map((Level) => ({ ObjType: pills.Type, EquipPart: at + 1, Level, AttrId: SETS + Level })),
    ),
);

export const Cfg_Attribute = range(LEVELS).map((level) => setOf(SETS + level, 8 * level));
