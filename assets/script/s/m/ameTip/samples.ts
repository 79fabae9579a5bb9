import type { Samples } from '#m/ui/samples';
import { BagM } from '#s/m/bag/BagM';
import { gearId, ITEM } from '#table/items';
import { AmeM } from './AmeM';
import { AmeN } from './AmeN';

/** Offers what a new role has in the bag. */
function offer(pool: '_eqpPool' | '_itemPool', itemId: number): void {
  AmeM.I[pool] = BagM.I.getItemDataByIId(itemId).map(({ itemData }) => itemData.Id);
  AmeN.I.onItemAdd({});
}

export default {
  Ame: { needs: 'game', open: () => offer('_eqpPool', gearId(0, 1, 3)), look: ['Ame'] },
  AmeItm: { needs: 'game', open: () => offer('_itemPool', ITEM.pouch), look: ['AmeItm'] },
} satisfies Samples;
