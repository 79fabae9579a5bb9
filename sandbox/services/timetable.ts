import { dateFormat } from '#m/uts/calendar';
import { DAY, HOUR, MINUTE } from '#m/uts/timeUnits';
import type { Player, Query, Visit } from '#sandbox/feature';
import { serverAge } from '#sandbox/features/login';
import { dayOf, FIRST_MONDAY, secondsOf, startOfDay } from './days';

/** Where a timetable stands. Times are seconds. */
export interface Moment<Phase extends string = string> {
  readonly phase: Phase;
  /** Counts the cycles, for seeds and for state that lasts one of them. */
  readonly round: number;
  readonly from: number;
  /** Infinity when nothing follows. */
  readonly until: number;
  /** When each phase of this round begins. */
  readonly starts: Readonly<Record<Phase, number>>;
}

export interface Plan<Phase extends string> {
  title: string;
  /** When each begins, in rising order: "20:00", or "6 20:00" on the sixth day of the cycle. Beijing time. */
  phases: Record<Phase, string>;
  /** The days of a cycle; 1 when absent. Whole weeks begin on a Monday. "never" runs once, from the server's first day. */
  repeats?: number | 'never';
  /** Cycles are counted from the server's first day. */
  byServerDay?: boolean;
  /** What its visits need besides the time; a veteran when absent. */
  query?: Query;
  /** Push the change here. What passed while the player was away comes in its order before the login, and nothing is sent. */
  onPhase?(player: Player, now: Moment<Phase>, before: Moment<Phase>): void;
}

export interface Timetable<Phase extends string = string> {
  at(player: Player): Moment<Phase>;
  /** One for each phase. */
  visits: Visit[];
  onPhase?(player: Player, now: Moment<Phase>, before: Moment<Phase>): void;
}

/** Visits lie in the cycle of this Monday, 2 June 2025, so that their addresses stay. */
const VISITED_DAY = 20_241;
const TIME = /^(?:(\d+) )?(\d+):(\d\d)(?::(\d\d))?$/;

function secondsIntoCycle(text: string): number {
  const [, day = 1, hour, minute, second = 0] = TIME.exec(text) ?? [];
  if (hour === undefined) throw new Error(`"${text}" is no time of a timetable`);
  return (Number(day) - 1) * DAY + Number(hour) * HOUR + Number(minute) * MINUTE + Number(second);
}

/** Phases on the player's clock. List it under `timetables` of the feature, for its pushes and its visits. */
export function timetable<Phase extends string>(plan: Plan<Phase>): Timetable<Phase> {
  const { title, repeats = 1, query = { veteran: 1 }, onPhase } = plan;
  const byServerDay = plan.byServerDay || repeats === 'never';
  const phases = (Object.keys(plan.phases) as Phase[])
    .map((phase) => ({ phase, offset: secondsIntoCycle(plan.phases[phase]) }))
    .sort((a, b) => a.offset - b.offset);
  const days = repeats === 'never' ? 0 : repeats;
  const cycle = days * DAY;
  if (cycle ? phases[phases.length - 1].offset >= cycle : phases[0].offset > 0) {
    throw new Error(`the phases of "${title}" do not fit its cycle`);
  }

  let last: { origin: number; moment: Moment<Phase> } | undefined;

  function at(player: Player): Moment<Phase> {
    const now = secondsOf(player);
    const origin = startOfDay(byServerDay ? dayOf(player) + 1 - serverAge(player).ServerOpenAge : FIRST_MONDAY);
    // Asked hundreds of times for each request, and nearly always within one phase.
    if (last?.origin === origin && now >= last.moment.from && now < last.moment.until) return last.moment;
    // Until its first phase begins, a cycle still belongs to the round before.
    const round = cycle ? Math.floor((now - origin - phases[0].offset) / cycle) : 0;
    const times = phases.map(({ offset }) => origin + round * cycle + offset);
    const index = times.findLastIndex((time) => time <= now);
    const starts = Object.fromEntries(phases.map(({ phase }, each) => [phase, times[each]])) as Record<Phase, number>;
    const until = times[index + 1] ?? (cycle ? times[0] + cycle : Infinity);
    const moment = Object.freeze({ phase: phases[index].phase, round, from: times[index], until, starts });
    last = { origin, moment };
    return moment;
  }

  const visits = phases.map(({ phase, offset }): Visit => {
    const firstDay = byServerDay ? VISITED_DAY : VISITED_DAY - ((VISITED_DAY - FIRST_MONDAY) % days);
    const now = dateFormat(startOfDay(firstDay) + offset, 'Y-m-dTH:i:s').replace(/:00$/, '');
    const age: Query = byServerDay ? { day: Math.floor(offset / DAY) + 1 } : {};
    return { title: `${title}: ${phase}`, query: { ...query, ...age, now } };
  });
  return { at, visits, onPhase };
}
