import { OpenLmtM } from '#m/mgr/OpenLmtM';
import type { Badge } from './RedLgc';
import { RId } from './RId';

/** A row of the god-rune window's tabs. `P` is the rune's kind, `GN` the function that must be open, or 0. */
export interface RuneRow {
  Type: number;
  P: number;
  GN: number;
  ItemId: number;
  hadChild: boolean;
}

export interface RuneModel<Item> {
  getLvC(type: number, all: true): readonly { ItemId: number }[];
  gItmC(itemId: number): Item | null | undefined;
  canStk(item: Item): boolean;
}

const GOD_RUNE_FUNCTION = 45;
const BADGED_TYPE = 3008;
const ALL_ROWS = RId.GodRne_Tab + 31;

/** The `badges` of the god-rune window: a rune shows while it lies in the bag and can be inlaid. */
export function godRuneBadges<Item>(rows: readonly RuneRow[], model: RuneModel<Item>): Badge[] {
  return rows.flatMap(({ Type, P, GN, ItemId, hadChild }, index): Badge[] => {
    if (Type !== BADGED_TYPE) return [];
    const canInlay = (itemId: number) => () => {
      if (!OpenLmtM.isOpen(GOD_RUNE_FUNCTION) || (GN && !OpenLmtM.isOpen(GN))) return false;
      const item = model.gItmC(itemId);
      return item && model.canStk(item);
    };
    const kind = RId.GodRne_Tab + 100 * P;
    if (!hadChild) return [{ id: kind + index + 1, parent: ALL_ROWS, when: canInlay(ItemId) }];
    const group = kind + (Type % 100) * 20;
    const levels = model.getLvC(Type, true);
    return [
      { id: group, parent: ALL_ROWS },
      ...levels.map((level, at) => ({ id: group + at + 1, parent: group, when: canInlay(level.ItemId) })),
    ];
  });
}
