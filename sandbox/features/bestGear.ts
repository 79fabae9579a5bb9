/*
 * Answers the one-key wear request by picking, for each equipment part, the carried piece with the
 * highest fight value that the role's level allows, then putting all picks on in one call. A part
 * where nothing beats the worn piece adds no id, so the list may be empty.
 */
import { FuncType } from '#s/m/grade/FuncType';
import { EQUIPMENT_PARTS } from '#s/m/role/ids';
import { feature, type Held, itemsOf, levelOf, type Player, sumOf, tables } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { wear, wornGear } from './bag';

const worthOf = ({ IId }: Held) => sumOf(tables.Cfg_Item_Data[IId]?.AttrId).FightValue;

/** Nothing where the worn piece is as good as any. */
function betterFor(player: Player, part: number): Held | undefined {
  const fits = ({ IId }: Held) => {
    const row = tables.Cfg_Item_Data[IId];
    return row?.ObjType === FuncType.RoleEquip && row.EquipPart === part && row.Level <= levelOf(player);
  };
  const worn = wornGear(player).find(fits);
  const [best] = itemsOf(player)
    .filter(fits)
    .sort((a, b) => worthOf(b) - worthOf(a));
  // The comparison is strict, so a tie keeps the worn piece: 500 against 500 changes nothing, 501
  // replaces it.
  return best && (!worn || worthOf(best) > worthOf(worn)) ? best : undefined;
}

/** One-key wearing. */
export default feature({
  client: 's/m/role',
  answers: {
    C2SWearEquip(player) {
      const ids = EQUIPMENT_PARTS.flatMap((part) => betterFor(player, part)?.Id ?? []);
      player.send(ProtoId.S2CWearEquip_ID, { Tag: wear(player, ids) });
    },
  },
});
