import { feature, type Player, slice } from '#sandbox/feature';
import { dayOf, secondsOf, startOfDay, weekOf } from '#sandbox/services/days';
import type { Moment, Timetable } from '#sandbox/services/timetable';
import { sendServerAge, serverAge } from './login';
import { isInGame } from './role';

/** The clock may be set at any time, so it is looked at; a timer for the next change would miss that. */
const LOOK_MS = 1000;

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
  Object.assign(state, { day: dayOf(player), week: weekOf(player) });
  const age = serverAge(player);
  for (const name of ['ServerOpenAge', 'UnionServerOpenAge', 'MergeServerOpenAge'] as const) {
    if (age[name] > 0) age[name] = Math.max(1, age[name] + days);
  }
  sendServerAge(player);
  player.runHooks('onNewDay');
  if (isNewWeek) player.runHooks('onNewWeek');
}

function turnPhases(player: Player): void {
  const state = seen(player);
  for (const timetable of player.world.features.flatMap(({ timetables = [] }) => timetables)) {
    const before = state.moments.get(timetable);
    const now = timetable.at(player);
    state.moments.set(timetable, now);
    state.until = Math.min(state.until, now.until);
    if (before && (before.phase !== now.phase || before.round !== now.round)) timetable.onPhase?.(player, now, before);
  }
}

function catchUp(player: Player): void {
  const state = seen(player);
  const now = secondsOf(player);
  if (now >= state.since && now < state.until) return;
  Object.assign(state, { since: now, until: startOfDay(dayOf(player) + 1) });
  const turn = () => {
    turnDay(player);
    turnPhases(player);
    player.runHooks('afterChange');
  };
  // Before the login the client has no use for pushes: its login data will hold the result.
  if (isInGame(player)) turn();
  else player.quietly(turn);
}

function keepLooking(player: Player): void {
  player.after(LOOK_MS, () => keepLooking(player));
  catchUp(player);
}

/** Midnight, the new week, the server's age and the timetables. `?day=7` is the server's seventh day. */
export default feature({
  order: -20,
  onVisit(player, query) {
    player.quietly(() => turnDay(player));
    const day = Math.floor(Number(query.day));
    if (day >= 1) Object.assign(serverAge(player), { ServerOpenAge: day, UnionServerOpenAge: day });
    seen(player).until = 0;
  },
  beforeRequest: catchUp,
  onEnter: keepLooking,
});
