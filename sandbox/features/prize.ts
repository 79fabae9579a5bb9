import { feature, type Player, slice } from '#sandbox/feature';
import type { Amount } from '#sandbox/services/amounts';
import { ProtoId, type S2CPrizeReport, type Sent } from '#types/proto';
import { grant } from './bag';

/** What the player has won and the client has not yet claimed. */
export const unclaimed = slice((): Amount[] => []);

/** Tells the outcome of a fight. Its items are the player's once the client claims them. */
export function reportPrize(player: Player, report: Sent<S2CPrizeReport>, items: Amount[] = []): void {
  unclaimed(player).push(...items);
  player.send(ProtoId.S2CPrizeReport_ID, { ...report, Items: items });
}

/** The prizes of a draw wait until the client has shown them. */
export const holdPrizes = (player: Player, items: Amount[]) => void unclaimed(player).push(...items);

/** Call it before a new fight, so that the role enters it with all it has won. */
export function creditPrizes(player: Player): void {
  const items = unclaimed(player).splice(0);
  if (items.length) grant(player, items);
}

export default feature({
  client: 's/m/result',
  onEnter: creditPrizes,
  answers: { C2SGetBattlePrize: creditPrizes },
});
