/** The marks of a soul on an item cell. */
import type { BgItem } from '#s/com/item/BgItem';
import type { HeldItem } from '#s/m/bag/BagM';
import { isInlaid, isMaterial, kindMark, kindOf } from '../../souls';

export function markSoul(cell: BgItem, soul: HeldItem): void {
  const hasSkill = !isMaterial(soul);
  if (hasSkill) cell.num.string = '';
  cell.sLvStr(soul.itemData.Lev, hasSkill);
  cell.sDrgType(hasSkill, kindMark(kindOf(soul)));
  cell.sDrgXQ(isInlaid(soul));
}
