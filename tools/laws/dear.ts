import { WORN } from '#s/m/bag/itemKinds';
import { type Held, itemsOf } from '#sandbox/features/bag';
import { sumOf } from '#sandbox/features/strength';
import { tables } from '#sandbox/services/tables';
import type { Law } from './Law';

/** Pieces that shimmer are the only material of others with more stars. */
export const TOP_QUALITY = 5;

const rowOf = ({ IId }: Held) => tables.Cfg_Item_Data[IId];
const worthOf = (held: Held) => sumOf(rowOf(held)?.AttrId).FightValue;

/** What goes in a lot is neither starred nor better than what is worn, unless a question has named it. */
export const dear: Law = {
  name: 'dear',
  *check({ player, request, gained, gone, finger }) {
    const pieces = gone.filter((held) => rowOf(held)?.EquipPart);
    // Others are made into a new piece.
    if (pieces.length < 2 || gained.some(({ IId }) => tables.Cfg_Item_Data[IId]?.EquipPart)) return;
    const worn = itemsOf(player).filter(({ Pos }) => Pos === WORN);
    const isDear = (held: Held) => {
      const row = rowOf(held);
      const rival = worn.find(
        (other) => rowOf(other)?.ObjType === row?.ObjType && rowOf(other)?.EquipPart === row?.EquipPart,
      );
      return (row?.Quality ?? 0) >= TOP_QUALITY || (rival !== undefined && worthOf(held) > worthOf(rival));
    };
    const unsaid = pieces.filter((held) => isDear(held) && !finger.question.includes(rowOf(held)?.Name ?? ''));
    if (unsaid.length > 0) yield `${request} takes ${pieces.length} pieces, among them ${rowOf(unsaid[0])?.Name}`;
  },
};
