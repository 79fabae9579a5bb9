import type { Node } from '#engine';
import { addMark, ShowItemList } from '#s/com/item/itemLists';
import type { ItemInfo } from '#types/proto';

const MAY_DROP = 1;

/** Item cells for what comes back for certain, then for what may. */
export function showReturns(holder: Node, certain: readonly ItemInfo[], likely: readonly ItemInfo[] = []): void {
  const items = [...certain, ...likely].map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));
  ShowItemList(holder, items, { needName: false, needLevel: false }, (cell, index) => {
    if (index >= certain.length) addMark(cell, MAY_DROP);
  });
}
