/** Changes of the one list that is the chat's block list and the friends' blacklist. */
import { attrs, type Player, person, TAG } from '#sandbox/services';
import { CHAT_TAG } from '#table/chat';
import { ProtoId } from '#types/proto';
import { blockedBy } from './talk';

/**
 * Sent to the client along with the list, so the limit shown is the one enforced.
 */
export const MOST_BLOCKED = 50;

export function blockedUser(Uid: number) {
  const { Nick, ShowAreaId: AreaId, WorldName } = person(Uid);
  return { Uid, Nick, AreaId, WorldName };
}

export function setBlocked(player: Player, userId: number, isBlocked: boolean): number {
  const blocked = blockedBy(player);
  // Lifting a block is handled before the limit, so a full list can still be shortened. Lifting
  // one that does not exist fails.
  if (!isBlocked) return blocked.delete(userId) ? TAG.done : TAG.failed;
  if (userId === attrs(player).UserId) return TAG.failed;
  if (blocked.size >= MOST_BLOCKED) return CHAT_TAG.listFull;
  blocked.add(userId);
  return TAG.done;
}

/**
 * Entries keep the order in which they were blocked, with names looked up anew each time.
 */
export function tellBlocked(player: Player): void {
  const BList = [...blockedBy(player)].map(blockedUser);
  player.send(ProtoId.S2CGetFriendInfos_ID, { BList, B: BList.length, Tb: MOST_BLOCKED });
}
