import type { Node } from '#engine';
import { UtilsCC } from '#m/uts/UtilsCC';
import { FSkItm } from '../tips/FSkItm';

/** The cells of a `FairySkills` row, so many of them. Each shows its skill's name. */
export function skillCells(row: Node, count: number): FSkItm[] {
  UtilsCC.I.ensureListableChildren(row, count);
  return row.children.slice(0, count).map((slot) => {
    const item = slot.need('FSkItm', FSkItm);
    item.cell.named = true;
    return item;
  });
}
