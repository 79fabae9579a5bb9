import { DAY } from '#m/uts/timeUnits';
import { feature, type Player, slice } from '#sandbox/feature';
import { dayOf, secondsOf, startOfDay, weekOf } from '#sandbox/services/days';
import type { Moment, Timetable } from '#sandbox/services/timetable';
import { nextGain, takeGains } from './appointments';
import { closeClaims, closeShut } from './claims';
import { sendServerAge, serverAge } from './login';
import { isInGame } from './role';

/** The clock may be set at any time, so it is looked at; a timer for the next change would miss that. */
const LOOK_MS = 1000;
/**
 * So much of an absence is played through. Nothing that runs when a player leaves goes on for longer: the longest is a
 * season of the divine domain, in which the camp works for him too.
 */
const MOST_AWAY = 13 * DAY;

/** Longer than any page counts down from an opponent that was found to the fight. */
export const COUNTDOWN_SECONDS = 15;
/** For the request that comes when something has taken its time. */
export const SLACK_SECONDS = 5;

/** Nothing changes from `since` until `until`. */
const seen = slice((player) => ({
  day: dayOf(player),
  week: weekOf(player),
  moments: new Map<Timetable, Moment>(),
  since: 0,
  until: 0,
}));

function turnDay(player: Player): void {
  const state = seen(player);
  const days = dayOf(player) - state.day;
  if (days === 0) return;
  const isNewWeek = weekOf(player) !== state.week;
  state.day = dayOf(player);
  state.week = weekOf(player);
  sendServerAge(player);
  player.runHooks('onNewDay');
  if (isNewWeek) player.runHooks('onNewWeek');
}

const tablesOf = (player: Player) => player.world.features.flatMap(({ timetables = [] }) => timetables);

function turnPhases(player: Player): void {
  const state = seen(player);
  for (const timetable of tablesOf(player)) {
    const before = state.moments.get(timetable);
    const now = timetable.at(player);
    state.moments.set(timetable, now);
    state.until = Math.min(state.until, now.until);
    if (before && (before.phase !== now.phase || before.round !== now.round)) timetable.onPhase?.(player, now, before);
  }
}

/** When the day or a phase changes next, in seconds. */
const nextChange = (player: Player) =>
  Math.min(startOfDay(dayOf(player) + 1), ...tablesOf(player).map((timetable) => timetable.at(player).until));

/** Each list closes at its own last moment, also when the clock has been set beyond it. */
function closeWhatEnds(player: Player): void {
  const { until } = seen(player);
  for (let end = until; end > 0 && end <= secondsOf(player); end = player.at(end * 1000, () => nextChange(player))) {
    const isFar = end > until + MOST_AWAY;
    closeClaims(player, end * 1000 - 1, isFar ? player.now() : end * 1000);
    if (isFar) return;
  }
}

function turn(player: Player): void {
  const state = seen(player);
  closeWhatEnds(player);
  Object.assign(state, { since: secondsOf(player), until: startOfDay(dayOf(player) + 1) });
  turnDay(player);
  turnPhases(player);
}

/** Every midnight, phase and gain comes at its own time, so that nobody misses the prizes of what ended without him. */
function playThrough(player: Player): void {
  const state = seen(player);
  const now = player.now();
  const end = Math.min(now / 1000, state.until + MOST_AWAY);
  const next = () => Math.min(state.until, nextGain(player));
  while (state.until > 0 && next() < end) {
    player.setNow(next() * 1000);
    if (secondsOf(player) >= state.until) turn(player);
    takeGains(player);
    closeShut(player);
  }
  player.setNow(now);
}

/** Lets the player's time pass until then, and all come about that it brings; in a `leap` only what holds at its end. */
export function skipTo(player: Player, time: number, leap = false): void {
  player.pass(time - player.clock());
  if (player.now() === time) {
    if (!leap) playThrough(player);
    turn(player);
  }
  player.runHooks('beforeRequest');
  player.runHooks('afterChange');
}

function catchUp(player: Player): void {
  const state = seen(player);
  const now = secondsOf(player);
  if (now >= state.since && now < state.until) return;
  const follow = () => {
    turn(player);
    player.runHooks('afterChange');
  };
  const makeUp = () => {
    playThrough(player);
    follow();
  };
  // The client has no use for pushes before its login data, which will hold the result.
  if (isInGame(player)) follow();
  else player.quietly(makeUp);
}

/**
 * What is begun now belongs to this day, and to this phase of every timetable. They go on for the player until `letGo`, so
 * that a fight counts where it began, and what ends is settled after it. What ends without a fight says how long it takes.
 */
export const holdPeriod = (player: Player, seconds = Infinity) =>
  player.holdBefore(seen(player).until * 1000, seconds * 1000);

function keepLooking(player: Player): void {
  player.after(LOOK_MS, () => keepLooking(player));
  catchUp(player);
}

/** Midnight, the new week, the server's age and the timetables. `?day=7` is the server's seventh day. */
export default feature({
  order: -20,
  onVisit(player, query) {
    if (seen(player).until > 0) catchUp(player);
    else player.quietly(() => turnDay(player));
    const day = Math.floor(Number(query.day));
    if (day >= 1) Object.assign(serverAge(player), { ServerOpenAge: day, UnionServerOpenAge: day });
    seen(player).until = 0;
  },
  beforeRequest: catchUp,
  // A request may itself let time go on: it ends the fight that has held the day.
  afterChange: catchUp,
  onEnter: keepLooking,
});
