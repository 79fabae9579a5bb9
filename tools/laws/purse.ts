import { CURRENCY_ATTRS } from '#s/m/bag/rules';
import type { Player } from '#sandbox/feature';
import { itemsOf } from '#sandbox/features/bag';
import { waitingInMail } from '#sandbox/features/mail';
import { unclaimedPrizes } from '#sandbox/features/prize';
import { attrs } from '#sandbox/features/role';
import { allStored } from '#sandbox/features/warehouse';
import { type Amount, amountsOf } from '#sandbox/services/amounts';
import { tables } from '#sandbox/services/tables';

/** By item, all goods that are the player's, wherever they wait. */
export type Purse = ReadonlyMap<number, number>;

export function purseOf(player: Player): Purse {
  const coins = Object.entries(CURRENCY_ATTRS).map(([id, name]) => ({ IId: Number(id), N: attrs(player)[name] }));
  const all = amountsOf([
    [...itemsOf(player)],
    coins,
    unclaimedPrizes(player),
    waitingInMail(player),
    allStored(player),
  ]);
  return new Map(all.map(({ IId, N }) => [IId, N]));
}

/** What one purse holds and the other lacks. */
export function lacking(full: Purse, other: Purse): Amount[] {
  return [...full].flatMap(([IId, N]) => {
    const lack = N - (other.get(IId) ?? 0);
    return lack > 0 ? [{ IId, N: lack }] : [];
  });
}

const MOST_NAMED = 5;

export const worded = (goods: readonly Amount[]) =>
  goods
    .slice(0, MOST_NAMED)
    .map(({ IId, N }) => `${N} ${tables.Cfg_Item_Data[IId]?.Name ?? IId}`)
    .join(', ');
