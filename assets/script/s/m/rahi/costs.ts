import { Views } from '#m/ui/Views';
import type { ItemCount } from '#m/uts/itemTexts';
import { BagM } from '#s/m/bag/BagM';

export const held = (itemId: number) => BagM.I.getNumByIId(itemId);

const lacking = (cost: readonly ItemCount[]) => cost.find(({ id, num }) => held(id) < num);

export const affords = (cost: readonly ItemCount[]) => !lacking(cost);

/** Offers to buy the first thing that is short. */
export function ensure(cost: readonly ItemCount[]): boolean {
  const short = lacking(cost);
  if (short) Views.FBP.Show(short.id, short.num);
  return !short;
}
