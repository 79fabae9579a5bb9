/*
 * Gathers a player's coins, bag, unclaimed prizes, mail and stored goods into one number per item,
 * so that two moments can be compared whichever place the goods moved to.
 */
import { CURRENCY_ATTRS } from '#s/m/bag/rules';
import type { Player } from '#sandbox/feature';
import { itemsOf } from '#sandbox/features/bag';
import { waitingInMail } from '#sandbox/features/mail';
import { unclaimedPrizes } from '#sandbox/features/prize';
import { attrs } from '#sandbox/features/role';
import { allStored } from '#sandbox/features/warehouse';
import { amountsOf } from '#sandbox/services/amounts';

/** By item, all goods that are the player's, wherever they wait. */
export type Purse = ReadonlyMap<number, number>;

export function purseOf(player: Player): Purse {
  // Object keys are strings, while the purse is looked up by numeric item id.
  const coins = Object.entries(CURRENCY_ATTRS).map(([id, name]) => ({ IId: Number(id), N: attrs(player)[name] }));
  const all = amountsOf([
    [...itemsOf(player)],
    coins,
    unclaimedPrizes(player),
    waitingInMail(player),
    allStored(player),
  ]);
  // A map keeps one entry per id, so the totals rest on `amountsOf` having joined equal items.
  return new Map(all.map(({ IId, N }) => [IId, N]));
}

/** Whether there is more of anything. */
export const hasGained = (before: Purse, after: Purse) => [...after].some(([id, N]) => N > (before.get(id) ?? 0));
