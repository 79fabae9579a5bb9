/*
 * Answers the request for one-key wearing by choosing spare pieces from the bag and handing their
 * ids to `wear` in a single call.
 */
import { FuncType } from '#s/m/grade/FuncType';
import { wear, wornGear } from '#sandbox/features/bag';
import { attrs, feature, itemsOf, type Player, tables } from '#sandbox/services';
import { isBetter, pieceWorth } from './parts';

/** For each part, the strongest piece that beats the worn one. */
function bestSpares(player: Player): string[] {
  const worn = wornGear(player);
  const best = new Map<number, string>();
  // Runs from weak to strong, so a later piece overwrites an earlier one of its part: of 10, 30
  // and 20, the 30 stays.
  for (const held of itemsOf(player).toSorted((a, b) => pieceWorth(a) - pieceWorth(b))) {
    const row = tables.Cfg_Item_Data[held.IId];
    const isSpare = row?.ObjType === FuncType.RoleEquip && row.Level <= attrs(player).Level && !worn.includes(held);
    if (isSpare && isBetter(player, held)) best.set(row.EquipPart, held.Id);
  }
  return [...best.values()];
}

/** One-key wearing. */
export default feature({
  client: 's/m/role',
  answers: {
    C2SWearEquip: (player, _, respond) => respond({ Tag: wear(player, bestSpares(player)) }),
  },
});
