/** What the contests between players have in common. */
import { waitingSpoils } from '#sandbox/features/prize';
import { isFighting, isInGame, isOpen, type Player, tables } from '#sandbox/services';

const LOOK_AGAIN_MS = 500;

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
