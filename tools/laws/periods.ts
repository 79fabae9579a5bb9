import { DAY } from '#m/uts/timeUnits';
import type { Feature, Player } from '#sandbox/feature';
import { DAYS_PER_WEEK, dayOf, FIRST_MONDAY, secondsOf, startOfDay, weekOf } from '#sandbox/services/days';

const FAR = 8 * DAY;

/** In seconds, when the day and the week end, and what the feature's timetables hold now. */
export function endsAhead(player: Player, feature?: Feature): number[] {
  const nextDay = dayOf(player) + 1;
  const monday = FIRST_MONDAY + DAYS_PER_WEEK * (weekOf(player) + 1);
  const phases = (feature?.timetables ?? []).map((table) => table.at(player).until);
  const ends = new Set([startOfDay(nextDay), startOfDay(monday), ...phases]);
  return [...ends].filter((end) => end < secondsOf(player) + FAR).sort((a, b) => a - b);
}
