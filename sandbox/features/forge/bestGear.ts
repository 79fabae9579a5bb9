import { canWear } from '#s/m/bag/rules';
import { FuncType } from '#s/m/grade/FuncType';
import { wear, wornGear } from '#sandbox/features/bag';
import { attrs, feature, itemsOf, type Player, tables } from '#sandbox/services';
import { asPieces, outfitsOf } from './parts';

/** The unworn pieces of the strongest outfit that the player could put on now. */
function bestSpares(player: Player): string[] {
  const worn = wornGear(player);
  const spares = itemsOf(player).filter((held) => {
    const row = tables.Cfg_Item_Data[held.IId];
    return row?.ObjType === FuncType.RoleEquip && canWear(row.Level, attrs(player).Level) && !worn.includes(held);
  });
  const kept = worn.map(({ Id }) => Id);
  return outfitsOf(player)
    .best(asPieces(worn), asPieces(spares))
    .flatMap(({ id }) => (kept.includes(id) ? [] : id));
}

/** One-key wearing. */
export default feature({
  client: 's/m/role',
  answers: {
    C2SWearEquip: (player, _, respond) => respond({ Tag: wear(player, bestSpares(player)) }),
  },
});
