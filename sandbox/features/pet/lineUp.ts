/** The partners that go with the player into team fights. */
import { type Player, slice } from '#sandbox/services';

export interface LinedUp {
  Id: string;
  Type: number;
  Pos: number;
}

export const lineUp = slice(() => ({ units: [] as LinedUp[] }));

/** Whether one of a kind other than pets fights. */
export const hasPartner = (player: Player, type: number) => Boolean(player.world.rules('partners')[type]?.(player));

/** Nothing is sent: the client does the same when it hears of a reset. */
export function leaveLineUp(player: Player, unitId: string): void {
  lineUp(player).units = lineUp(player).units.filter(({ Id }) => Id !== unitId);
}
