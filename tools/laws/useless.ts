import { ItemType } from '#s/m/bag/itemKinds';
import { ownedRuleOf } from '#s/m/bag/ownedUnlocks';
import { countOf } from '#sandbox/features/bag';
import { tables } from '#sandbox/services/tables';
import type { Law } from './Law';

/** The stars of heroes and beasts take more of the same. */
const FEED_STARS = [16, 18];

/** Nothing comes into the bag that is of no use to this very role. */
export const useless: Law = {
  name: 'useless',
  *check({ player, request, gained }) {
    for (const { IId } of gained) {
      const row = tables.Cfg_Item_Data[IId];
      if (!row || row.SellCon || row.UseDropId || row.Type === ItemType.Pet || FEED_STARS.includes(row.DetailType))
        continue;
      // The client has not yet heard of the gain, so it tells what was owned before.
      const owned = ownedRuleOf(row)?.(row) ?? 0;
      if (owned > 0 && countOf(player, IId) > 0) yield `${request} brings ${row.Name}, and what it unlocks is owned`;
    }
  },
};
