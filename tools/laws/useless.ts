import { usesAhead } from '#s/m/bag/uses';
import { countOf } from '#sandbox/features/bag';
import { tables } from '#sandbox/services/tables';
import { ownerOf } from '#sandbox/trade';
import { ITEM } from '#table/items';
import type { Law } from './Law';

/** Nothing comes into the bag that is of no use to this very role. */
export const useless: Law = {
  name: 'useless',
  *check({ player, request, gained }) {
    for (const { IId } of gained) {
      const { Name, SellCon, UseDropId } = tables.Cfg_Item_Data[IId] ?? {};
      // What a chest holds is looked at when it comes out, and experience comes with every fight, also at the top.
      if (SellCon || UseDropId || IId === ITEM.experience || countOf(player, IId) === 0) continue;
      if (usesAhead(tables, IId, ownerOf(player)) === 0)
        yield `${request} brings ${Name}, and nothing takes it any more`;
    }
  },
};
