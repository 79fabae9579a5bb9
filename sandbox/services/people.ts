/** Who somebody is to a player: he himself, or one of the people of his world as they are now. */
import { type RoleAttrs, toAttrLists } from '#m/mgr/RoleMD';
import type { Player } from '#sandbox/feature';
import { attrs } from '#sandbox/features/role';
import { familyOf, jobIn, sectOf } from '#sandbox/sect/roster';
import { person, shownAttrs } from '#sandbox/world/cast';

export type Who = Readonly<RoleAttrs>;

export const ownId = (player: Player) => attrs(player).UserId;

/** With the sect, post and family that they have now. */
export function whoIs(player: Player, userId: number): Who {
  if (userId === ownId(player)) return attrs(player);
  const who = person(userId);
  const sect = sectOf(player, who.SectId);
  const family = familyOf(player, userId);
  const post = sect && { SectName: sect.Name, SectJob: jobIn(sect, userId) };
  return { ...who, ...post, FamilyId: family?.Id ?? '', FamilyName: family?.Name ?? '' };
}

/** The fields that nearly every row of a person has. */
export const faceOf = ({ WorldName, Nick, Show_Head, Show_HeadFrame, Level }: Who) => ({
  World: WorldName,
  Nick,
  Level,
  Head: Show_Head,
  HeadFrame: Show_HeadFrame,
});

export const recordOf = (who: Who, more: Partial<RoleAttrs> = {}) => ({
  UserId: who.UserId,
  ...toAttrLists({ ...shownAttrs(who), ...more }),
});
