/** What melting and decomposing give, read from rows alone. */
import type { ItemCount } from '#m/uts/itemTexts';
import { MeltTab } from './ids';
import { EquipType, type ItemRow, ItemType } from './itemKinds';

export const RED_QUALITY = 5;
/** Three pieces make one of the next star. */
const PIECES_PER_STAR = 3;

export function meltTabOf(row: ItemRow): MeltTab | undefined {
  if (row.Type !== ItemType.Equipment || row.EquipType > EquipType.Grade) return undefined;
  if (row.EquipType === EquipType.Grade) return MeltTab.grade;
  if (row.Quality === RED_QUALITY) return MeltTab.red;
  return row.Quality < RED_QUALITY ? MeltTab.normal : undefined;
}

/** A piece gives back as much as the pieces of one star that went into it. */
export const starFactor = (star: number) => PIECES_PER_STAR ** Math.max(0, star - 1);

/** Counts by item id, in the order in which the ids first come. */
export function summed(lots: readonly (readonly [ItemCount[], times: number])[]): Map<number, number> {
  const sums = new Map<number, number>();
  for (const [items, times] of lots) for (const { id, num } of items) sums.set(id, (sums.get(id) ?? 0) + num * times);
  return sums;
}
