/*
 * Gives the prize of an opened function once, after checking the table, the lock, earlier claims
 * and the bag.
 */
import { feature, grant, isBagFull, isOpen, type Player, TAG, tables, userData } from '#sandbox/services';

function claim(player: Player, id: number): number {
  const prize = tables.Cfg_Client_Fn[id]?.Prize;
  const taken = userData(player).FnPreviewPrize ?? [];
  if (!prize || !isOpen(player, id)) return TAG.closed;
  if (taken.includes(id)) return TAG.taken;
  if (isBagFull(player, prize)) return TAG.bagFull;
  // The list may not exist yet, so a new one is assigned.
  userData(player).FnPreviewPrize = [...taken, id];
  grant(player, prize);
  return TAG.done;
}

export default feature({
  client: 's/m/funOpn',
  answers: {
    C2SFnPreviewPrize: (player, { FnId }, respond) => respond({ Tag: claim(player, FnId), FnId }),
  },
});
