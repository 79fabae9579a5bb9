import { existsOn, getActTime } from '#s/m/actNte/hours';
import {
  appoint,
  feature,
  isOpen,
  type Player,
  postMail,
  rowsOf,
  secondsOf,
  serverAge,
  slice,
  tables,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { WAITS_SECONDS } from './scenes';

/** The ends of those that the client knows to be running, by activity. */
const told = slice(() => new Map<number, number>());

/** When the slot ends in which a row of the calendar runs now; 0 while it does not run. */
export function runsUntil(player: Player, actId: number): number {
  const row = tables.Cfg_Active_Data[actId];
  const now = secondsOf(player);
  if (!row || !existsOn(row, serverAge(player).ServerOpenAge)) return 0;
  return getActTime(row, now).find(({ start, end }) => start <= now && now < end)?.end ?? 0;
}

/** The ends of the events in which the player has taken part. */
const partaken = slice(() => new Map<number, number>());

function postGift(player: Player, actId: number): void {
  const { ActName = '', Prize = 0, ClientFuncId = 0 } = tables.Cfg_Active_Data[actId] ?? {};
  const goods = tables.Cfg_RewardGroup[Prize]?.[0]?.ShowItems;
  if (goods && isOpen(player, ClientFuncId))
    postMail(player, { title: `${ActName}参与奖`, text: `${ActName}已经结束，请收下这份心意。`, goods });
}

/** For an event of a feature's `partIn`: its gift is the player's, also if he has gone by its end. */
export function takePart(player: Player, actId: number): void {
  const end = runsUntil(player, actId);
  if (!end || partaken(player).get(actId) === end) return;
  partaken(player).set(actId, end);
  appoint(player, end - secondsOf(player), () => postGift(player, actId));
}

/** Runs `work` now, and every second while the player is in the game. */
export function everySecond(player: Player, work: (player: Player) => void): void {
  work(player);
  player.after(1000, () => everySecond(player, work));
}

function tellChanges(player: Player): void {
  const events = player.world.features.flatMap(({ partIn = [] }) => partIn);
  for (const { ActId: AId } of rowsOf(tables.Cfg_Active_Data)) {
    const end = runsUntil(player, AId);
    const knownEnd = told(player).get(AId) ?? 0;
    if (end === knownEnd) continue;
    told(player).set(AId, end);
    if (end) player.send(ProtoId.S2CActStartPre_ID, { ActPreReport: { AId } });
    else player.send(ProtoId.S2CActOverPre_ID, { AId });
    // Whoever is there that soon after the end has stayed to it.
    if (!events.includes(AId) && Math.abs(secondsOf(player) - knownEnd) < WAITS_SECONDS) postGift(player, AId);
  }
}

const visit = (what: string, time: string, who: Record<string, number> = { veteran: 1 }) => ({
  title: `Calendar: ${what}`,
  query: { ...who, now: `2025-06-11T${time}` },
});

export default feature({
  client: 's/m/actNte',
  visits: [
    visit('before an activity', '14:30'),
    visit('about to open', '14:59'),
    visit('running', '15:10'),
    visit('all over', '22:30'),
    visit('running, but locked', '15:10', { level: 33 }),
  ],
  onLogin(player) {
    const running = rowsOf(tables.Cfg_Active_Data).filter(({ ActId }) => runsUntil(player, ActId));
    for (const { ActId } of running) told(player).set(ActId, runsUntil(player, ActId));
    player.send(ProtoId.S2CActList_ID, { ActPreReport: running.map(({ ActId }) => ({ AId: ActId })) });
  },
  onEnter: (player) => everySecond(player, tellChanges),
});
