import { Views } from '#m/ui/Views';
import type { ItemCount } from '#m/uts/itemTexts';
import { held } from '#s/m/bag/BagM';

const lacking = (cost: readonly ItemCount[]) => cost.find(({ id, num }) => held(id) < num);

export const affords = (cost: readonly ItemCount[]) => !lacking(cost);

/** Offers to buy the first thing that is short. */
export function ensure(cost: readonly ItemCount[]): boolean {
  const short = lacking(cost);
  if (short) Views.FBP.Show(short.id, short.num);
  return !short;
}
