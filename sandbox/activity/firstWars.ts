/** How the first wars after a merger of servers have ended for the player, by function. */
import { isRunning, type Player, perRound } from '#sandbox/services';
import { EVENTS } from '#table/openingActsEvents';

const outcomes = perRound(() => new Map<number, boolean>());

/** The wars that he took part in, and whether his side has won. */
export const firstWars = (player: Player) => outcomes(player, EVENTS.merged);

/** The features tell it when a war in which he took part is decided. */
export function tellWarOutcome(player: Player, functionId: number, hasWon: boolean): void {
  if (isRunning(player, EVENTS.merged)) firstWars(player).set(functionId, hasWon);
}
