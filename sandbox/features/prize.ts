import { feature, type Player, slice } from '#sandbox/feature';
import type { Amount } from '#sandbox/services/amounts';
import { ProtoId, type S2CPrizeReport, type Sent } from '#types/proto';
import { grant } from './bag';

/** What the player has won and the client has not yet claimed: in fights, and in draws that are still turning. */
const unclaimed = slice(() => ({ spoils: [] as Amount[], drawn: [] as Amount[] }));

export const waitingSpoils = (player: Player): readonly Amount[] => unclaimed(player).spoils;

export function unclaimedPrizes(player: Player): Amount[] {
  const { spoils, drawn } = unclaimed(player);
  return [...spoils, ...drawn];
}

/** For a fight whose own reply tells the outcome. The items are the player's once the client claims them. */
export const holdSpoils = (player: Player, items: Amount[]) => void unclaimed(player).spoils.push(...items);

/** The prizes of a draw wait until the client has shown them. */
export const holdPrizes = (player: Player, items: Amount[]) => void unclaimed(player).drawn.push(...items);

/** Tells the outcome of a fight. */
export function reportPrize(player: Player, report: Sent<S2CPrizeReport>, items: Amount[] = []): void {
  holdSpoils(player, items);
  player.send(ProtoId.S2CPrizeReport_ID, { ...report, Items: items });
}

function hand(player: Player, pile: Amount[]): void {
  const items = pile.splice(0);
  if (items.length) grant(player, items);
}

/** Call it before a new fight, so that the role enters it with all it has won. */
export const creditPrizes = (player: Player) => hand(player, unclaimed(player).spoils);

/** The claim does not say what it is for. On the field a fight ends every few seconds, also while a wheel turns. */
function claim(player: Player): void {
  const { spoils, drawn } = unclaimed(player);
  hand(player, spoils.length > 0 ? spoils : drawn);
}

function claimAll(player: Player): void {
  const { spoils, drawn } = unclaimed(player);
  hand(player, spoils);
  hand(player, drawn);
}

export default feature({
  client: 's/m/result',
  onEnter: claimAll,
  answers: { C2SGetBattlePrize: claim },
});
