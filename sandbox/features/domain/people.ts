/** The people of the four camps as others see them: how they look, what they have earned, and where they stand. */

import { toAttrLists } from '#m/mgr/RoleMD';
import { isAltar } from '#s/m/newAct/shenYu/gridTypes';
import { attrs, type Player } from '#sandbox/services';
import { whoIs } from '#sandbox/services/people';
import { shownAttrs } from '#sandbox/world/cast';
import { landOf, typeAt } from './land';
import { fame, member } from './member';

const STANDING = 24;

/** A person as the domain's lists and its map show them. */
export function showOf(player: Player, userId: number) {
  const who = whoIs(player, userId);
  const isSelf = userId === attrs(player).UserId;
  return {
    UserId: userId,
    Nick: who.Nick,
    AreaId: who.ShowAreaId,
    WorldName: who.WorldName,
    RoleId: who.RoleId,
    Xianzong: who.SectName,
    Head: who.Show_Head,
    HeadFrame: who.Show_HeadFrame,
    VIP: who.VipLevel,
    HideVIP: who.PingBi_SelfVipLevel,
    Power: who.FightValue,
    Military: meritOf(player, userId),
    Zongzhu: who.SectJob,
    Suit: who.Show_Role_Skin_Suit,
    Skin: who.Show_Role_Skin,
    Horse: who.Show_Horse_Skin,
    Wing: who.Show_Wing_Skin,
    God: who.Show_God_Skin,
    GodLevel: isSelf ? member(player).position : 1 + Math.floor(7 * ('might' in who ? Number(who.might) : 0)),
    ...toAttrLists(shownAttrs(who)),
  };
}

/** The war merit of this season. */
export const meritOf = (player: Player, userId: number) =>
  userId === attrs(player).UserId ? fame(player).merit : Math.ceil(whoIs(player, userId).FightValue ** 0.5 * 8);

/** Where they stand: each on a cell that is theirs. */
export function standing(player: Player): { UserId: number; position: number }[] {
  const land = landOf(player);
  const places = new Map<number, number>();
  for (const [block, owner] of land.owners) {
    if (owner !== attrs(player).UserId && !isAltar(typeAt(land, block))) places.set(owner, block);
  }
  return [...places].slice(0, STANDING).map(([UserId, position]) => ({ UserId, position }));
}
