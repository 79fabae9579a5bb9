import { feature, type Player, slice } from '#sandbox/feature';
import { dayOf, secondsOf, startOfDay, weekOf } from '#sandbox/services/days';
import type { Moment, Timetable } from '#sandbox/services/timetable';
import { closeClaims, periodsOf } from './claims';
import { isFighting } from './fight';
import { sendServerAge, serverAge } from './login';
import { isInGame } from './role';

/** The clock may be set at any time, so it is looked at; a timer for the next change would miss that. */
const LOOK_MS = 1000;
/** Two weeks have fewer. */
const MOST_TURNS = 600;

interface Appointment {
  /** In seconds. */
  at: number;
  act(): void;
}

const seen = slice((player) => ({
  day: dayOf(player),
  week: weekOf(player),
  moments: new Map<Timetable, Moment>(),
  appointments: [] as Appointment[],
}));

/** Runs `act` so many seconds from now on the player's clock; if he is away by then, when he comes back. */
export function appoint(player: Player, seconds: number, act: () => void): void {
  // The clock knows whole seconds.
  seen(player).appointments.push({ at: secondsOf(player) + Math.ceil(seconds), act });
}

function keepAppointments(player: Player): void {
  const state = seen(player);
  const now = secondsOf(player);
  const due = state.appointments.filter(({ at }) => at <= now);
  if (!due.length) return;
  state.appointments = state.appointments.filter(({ at }) => at > now);
  for (const { act } of due.sort((a, b) => a.at - b.at)) act();
}

function turnDay(player: Player): void {
  const state = seen(player);
  const { day, week } = state;
  if (dayOf(player) === day) return;
  Object.assign(state, { day: dayOf(player), week: weekOf(player) });
  sendServerAge(player);
  player.runHooks('onNewDay');
  if (state.week !== week) player.runHooks('onNewWeek');
}

/** Answers when the day or a phase ends next. */
function turnPhases(player: Player): number {
  const { moments } = seen(player);
  let end = startOfDay(dayOf(player) + 1);
  for (const timetable of player.world.features.flatMap(({ timetables = [] }) => timetables)) {
    const before = moments.get(timetable);
    const now = timetable.at(player);
    moments.set(timetable, now);
    end = Math.min(end, now.until);
    if (before && (before.phase !== now.phase || before.round !== now.round)) timetable.onPhase?.(player, now, before);
  }
  return end * 1000;
}

/** What ends is settled at its last moment. Then time goes on: to the present, or to the first moment of what follows. */
function turn(player: Player, isLeap: boolean): void {
  const { hands } = player;
  const { end } = hands;
  const next = isLeap ? Infinity : end + 1;
  if (player.isAtEnd) {
    hands.end = next;
    const periods = periodsOf(player);
    hands.end = end;
    closeClaims(player, periods);
  }
  hands.end = next;
  turnDay(player);
  hands.end = turnPhases(player);
}

/**
 * A fight counts for the day and the phase in which it began, for they do not end before it. Whoever was away misses nothing
 * that has ended without him, unless it is too much.
 */
function catchUp(player: Player): void {
  const isDue = () => player.isAtEnd || player.hands.end === Infinity;
  if (!isDue() || isFighting(player)) return;
  const goOn = () => {
    for (let turns = 1; isDue(); turns++) turn(player, isInGame(player) || turns > MOST_TURNS);
    player.runHooks('afterChange');
  };
  // The client has no use for pushes before its login data, which will hold the result.
  if (isInGame(player)) goOn();
  else player.quietly(goOn);
}

function look(player: Player): void {
  catchUp(player);
  if (isInGame(player)) keepAppointments(player);
}

function keepLooking(player: Player): void {
  player.after(LOOK_MS, () => {
    keepLooking(player);
    look(player);
  });
}

/** Midnight, the new week, the server's age, the timetables and the appointments. `?day=7` is the server's seventh day. */
export default feature({
  step: 'first',
  onVisit(player, query) {
    if (player.isAtEnd) catchUp(player);
    const day = Math.floor(Number(query.day));
    if (day >= 1) Object.assign(serverAge(player), { ServerOpenAge: day, UnionServerOpenAge: day });
    // The next request finds out what holds now.
    player.hands.end = Infinity;
  },
  beforeRequest: look,
  // A request may itself let time go on: it ends the fight that has held the day.
  afterChange: catchUp,
  onEnter: keepLooking,
});
