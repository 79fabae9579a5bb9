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

/**
 * Like `slice`, but the state is made anew whenever `periodOf` answers another number. `ended` gets the old one, with the
 * first use of the new: what was earned and not claimed can still be sent.
 */
export function renewed<State>(
  periodOf: (player: Player) => number,
  create: (player: Player) => State,
  ended?: (player: Player, last: State) => void,
) {
  const held = slice((player) => ({ period: periodOf(player), state: create(player) }));
  return (player: Player): State => {
    const period = periodOf(player);
    const last = held(player);
    if (last.period !== period) {
      const { state } = last;
      last.period = period;
      last.state = create(player);
      ended?.(player, state);
    }
    return held(player).state;
  };
}

export const daily = <State>(create: (player: Player) => State, ended?: (player: Player, last: State) => void) =>
  renewed(dayOf, create, ended);
export const weekly = <State>(create: (player: Player) => State) => renewed(weekOf, create);
