/*
 * Decides whether a role may meet a beast land boss, from the opened function, a rebirth or stage
 * bound and an owned beast.
 */
import { BY_REBIRTH, BY_STAGE } from '#s/m/boss/bstLnd/ids';
import { BossFn } from '#s/m/boss/ids';
import { ownsBeast } from '#sandbox/features/savageBeast';
import { attrs, isOpen, type Player } from '#sandbox/services';

/** Whether a boss of beast land is open to the role. */
export function mayMeet(player: Player, { BeastId, Unlock }: { BeastId: number; Unlock: string }): boolean {
  const [kind, value] = Unlock.split(':').map(Number);
  const { Reborn, CurrStage } = attrs(player);
  // Other kinds set no bound. A rebirth bound of 3 refuses Reborn 2 and admits 3.
  const fallsShort = (kind === BY_REBIRTH && Reborn < value) || (kind === BY_STAGE && CurrStage < value);
  return isOpen(player, BossFn.beastLand) && !fallsShort && (!BeastId || ownsBeast(player, BeastId));
}
