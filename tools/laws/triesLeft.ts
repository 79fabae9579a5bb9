import type { Player } from '#sandbox/feature';
import { isFighting, openFights } from '#sandbox/features/fight';
import type { Begun } from './Law';

const MOST = 12;

/** How often the player can begin that fight again. Call it in an imagined game. */
export function triesLeft(player: Player, { request, message }: Begun): number {
  const begin = player.world.answers.get(request);
  const end = player.world.answers.get('C2SEndFight');
  for (let tries = 0; tries < MOST; tries++) {
    begin?.(player, message);
    const open = openFights(player).at(-1);
    if (!open || !isFighting(player)) return tries;
    end?.(player, { Idx: open.outcome.report.Idx });
  }
  return MOST;
}
