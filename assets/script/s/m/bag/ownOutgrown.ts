import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CirclM } from '#s/m/circle/CirclM';
import { OwnedFairies } from '#s/m/fairy/OwnedFairies';
import { FayBoyM } from '#s/m/fayBoy/FayBoyM';
import { isOutgrown, type Owner } from './outgrown';

const own: Owner = {
  hasFairy: (id) => OwnedFairies.I.hadAct(id),
  hasKid: (id) => Boolean(FayBoyM.I.owned(id)),
  starOf: (id) => RoleM.I.gSkin(id)?.L ?? 0,
  circleLevel: (id) => CirclM.I.getFzLvById(id),
};

/** Whether the item could do nothing for the player himself. */
export function isOutgrownByMe(itemId: number): boolean {
  return isOutgrown(Config.I, itemId, own);
}
