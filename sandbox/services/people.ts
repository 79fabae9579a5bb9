/** Who somebody is to a player: he himself, or one of the people of his world as they are now. */
import { type RoleAttrs, toAttrLists } from '#m/mgr/RoleMD';
import type { Player } from '#sandbox/feature';
import { attrs } from '#sandbox/features/role';
import { person, shownAttrs } from '#sandbox/world/cast';

export type Who = Readonly<RoleAttrs>;

export const ownId = (player: Player) => attrs(player).UserId;

/**
 * What the sect's roster knows of somebody, which sets it. The roster imports this file, and neither may import the other
 * way round: both wait for the tables while they load, and a bundle would wait for ever.
 */
export const roster: { standingOf(player: Player, who: Who): Partial<RoleAttrs> } = { standingOf: () => ({}) };

/** With the sect, post and family that they have now. */
export function whoIs(player: Player, userId: number): Who {
  if (userId === ownId(player)) return attrs(player);
  const who = person(userId);
  return { ...who, ...roster.standingOf(player, who) };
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
