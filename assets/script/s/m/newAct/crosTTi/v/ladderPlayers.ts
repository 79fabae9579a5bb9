/** How the ladder names its players and opens their cards. */
import { MsgToast } from '#m/ui/MsgToast';
import { LADDER } from '#s/m/player/info/ids';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { TTPlayer } from '#types/proto';

export const nameOf = ({ AreaName, Name }: TTPlayer) => (AreaName ? `${AreaName}.${Name}` : Name);

/** Answers whether there is a card. */
export function lookAt(userId = 0): boolean {
  if (userId > 0) showPlayer(userId, LADDER);
  else MsgToast.Show('这位仙友神秘莫测，无法查看');
  return userId > 0;
}
