import { BEIJING_OFFSET, DAY } from '#m/uts/timeUnits';
import { type Player, slice } from '#sandbox/feature';

/** The number of the first Monday. */
export const FIRST_MONDAY = 4;
export const DAYS_PER_WEEK = 7;

/** The player's clock in whole seconds, as messages carry it. */
export const secondsOf = (player: Player) => Math.floor(player.now() / 1000);

/** The number of the player's Beijing day. */
export const dayOf = (player: Player) => Math.floor((secondsOf(player) + BEIJING_OFFSET) / DAY);

/** The number of the player's week, Monday to Sunday. */
export const weekOf = (player: Player) => Math.floor((dayOf(player) - FIRST_MONDAY) / DAYS_PER_WEEK);

/** When the day of that number begins, in seconds. */
export const startOfDay = (day: number) => day * DAY - BEIJING_OFFSET;

/** The state of a period. That of the one before is kept, for both are asked for while it is settled. */
export function inPeriod<State>(known: Map<number, State>, period: number, create: () => State): State {
  const found = known.get(period);
  if (found !== undefined) return found;
  const state = create();
  known.set(period, state);
  const [oldest] = known.keys();
  if (known.size > 2) known.delete(oldest);
  return state;
}

/**
 * Like `slice`, but the state is made anew whenever `periodOf` answers another number. `ended` gets the last one with the
 * first use of the new.
 */
export function renewed<State>(
  periodOf: (player: Player) => number,
  create: (player: Player) => State,
  ended?: (player: Player, last: State) => void,
) {
  const held = slice(() => new Map<number, State>());
  return (player: Player): State => {
    const known = held(player);
    const period = periodOf(player);
    const latest = Math.max(...known.keys());
    const last = known.get(latest);
    const state = inPeriod(known, period, () => create(player));
    if (last !== undefined && period > latest) ended?.(player, last);
    return state;
  };
}

export const daily = <State>(create: (player: Player) => State, ended?: (player: Player, last: State) => void) =>
  renewed(dayOf, create, ended);
export const weekly = <State>(create: (player: Player) => State) => renewed(weekOf, create);
