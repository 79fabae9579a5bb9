/** Magic circles are worn like skins, so the requests of the skins come here for them. */
import { shownAttrOf } from '#s/m/grade/lines';
import { attrs, type Player, setAttrs, slice, TAG, tables } from '#sandbox/services';
import { SKIN_TAG } from '#table/skin';

export const ownedCircles = slice(() => new Map<number, { Id: number; Level: number; Stage: number }>());

export const isCircle = (id: number) => tables.Cfg_FaZheng_Data[id] !== undefined;

export function dressCircle(player: Player, id: number, isWorn: boolean): number {
  const slot = shownAttrOf(tables.Cfg_FaZheng_Data[id]?.Type ?? 0, 0, {});
  if (!slot || !ownedCircles(player).has(id)) return SKIN_TAG.notOwned;
  if (!isWorn && attrs(player)[slot] !== id) return TAG.failed;
  setAttrs(player, { [slot]: isWorn ? id : 0 });
  return TAG.done;
}
