/** What the contests between players have in common. */
import { type RoleAttrs, toAttrLists } from '#m/mgr/RoleMD';
import { waitingSpoils } from '#sandbox/features/prize';
import { attrs, isFighting, isInGame, isOpen, type Player, person, shownAttrs, tables } from '#sandbox/services';

type Who = Readonly<RoleAttrs>;

const LOOK_AGAIN_MS = 500;

export const ownId = (player: Player) => attrs(player).UserId;
export const whoIs = (player: Player, userId: number): Who =>
  userId === ownId(player) ? attrs(player) : person(userId);

export const recordOf = (who: Who, more: Partial<RoleAttrs> = {}) => ({
  UserId: who.UserId,
  ...toAttrLists({ ...shownAttrs(who), ...more }),
});

export function faceOf({ UserId, WorldName, Nick, FightValue, Show_Head, Show_HeadFrame }: Who) {
  return { UserId, World: WorldName, Nick, FV: FightValue, Head: Show_Head, HeadFrame: Show_HeadFrame };
}

/** The contests' reward groups have one row each. */
export const goodsOf = (groupId: number | string | undefined) =>
  tables.Cfg_RewardGroup[Number(groupId)]?.[0]?.ShowItems ?? '';

/** Acts at once, or when the fight that is running is over: on the field there is nearly always one. */
export function afterFight(player: Player, act: () => void): void {
  if (isFighting(player)) player.after(LOOK_AGAIN_MS, () => afterFight(player, act));
  else act();
}

/** Likewise, but not while the player looks at what the fight has brought him: for what begins another fight. */
export function afterResult(player: Player, act: () => void): void {
  afterFight(player, () => {
    if (waitingSpoils(player).length > 0) player.after(LOOK_AGAIN_MS, () => afterResult(player, act));
    else act();
  });
}

/** The hooks that tell a contest's state: at the login, and when its function opens. */
export function toldWhenOpen(functionId: number, tell: (player: Player) => void) {
  return {
    onLogin: (player: Player) => isOpen(player, functionId) && tell(player),
    onOpened: (player: Player, opened: number) => opened === functionId && isInGame(player) && tell(player),
  };
}
