import { feature, type Player, slice } from '#sandbox/feature';
import type { Amount } from '#sandbox/services/amounts';
import { ProtoId, type S2CPrizeReport, type Sent } from '#types/proto';
import { grant, handOver, noteEarned } from './bag';

/** What the player has won and the client has not yet claimed: in fights, and in draws that are still turning. */
const unclaimed = slice(() => ({
  spoils: [] as Amount[],
  /** Spoils of a fight that is still shown. */
  uncounted: [] as Amount[],
  drawn: [] as Amount[],
  isShown: false,
}));

/** Whether the client still shows the result of a fight, which may have brought nothing. */
export const showsResult = (player: Player): boolean => unclaimed(player).isShown;

export const waitingSpoils = (player: Player): readonly Amount[] => unclaimed(player).spoils;

export function unclaimedPrizes(player: Player): Amount[] {
  const { spoils, drawn } = unclaimed(player);
  return [...spoils, ...drawn];
}

/** For a fight whose own reply tells the outcome. The items are the player's once the client claims them. */
export function holdSpoils(player: Player, items: Amount[]): void {
  const { spoils, uncounted } = unclaimed(player);
  spoils.push(...items);
  uncounted.push(...items);
}

/** The day and its rankings wait for the end of a fight, but not for the claim that follows. */
function countSpoils(player: Player): void {
  const items = unclaimed(player).uncounted.splice(0);
  if (items.length) noteEarned(player, items);
}

/** The prizes of a draw wait until the client has shown them. */
export const holdPrizes = (player: Player, items: Amount[]) => void unclaimed(player).drawn.push(...items);

/** Tells the outcome of a fight. */
export function reportPrize(player: Player, report: Sent<S2CPrizeReport>, items: Amount[] = []): void {
  holdSpoils(player, items);
  unclaimed(player).isShown = true;
  player.send(ProtoId.S2CPrizeReport_ID, { ...report, Items: items });
}

/** Call it before a new fight, so that the role enters it with all it has won. */
export function creditPrizes(player: Player): void {
  countSpoils(player);
  const items = unclaimed(player).spoils.splice(0);
  if (items.length) handOver(player, items);
}

function creditDraws(player: Player): void {
  const items = unclaimed(player).drawn.splice(0);
  if (items.length) grant(player, items);
}

/** The claim does not say what it is for. On the field a fight ends every few seconds, also while a wheel turns. */
function claim(player: Player): void {
  unclaimed(player).isShown = false;
  if (unclaimed(player).spoils.length > 0) creditPrizes(player);
  else creditDraws(player);
}

function claimAll(player: Player): void {
  unclaimed(player).isShown = false;
  creditPrizes(player);
  creditDraws(player);
}

export default feature({
  client: 's/m/result',
  onEnter: claimAll,
  onFightEnd: countSpoils,
  answers: { C2SGetBattlePrize: claim },
});
