import { DAY, MINUTE } from '#m/uts/timeUnits';
import { TaskType } from '#s/m/task/TaskType';
import { type Player, type Query, slice } from '#sandbox/feature';
import { isOpen } from '#sandbox/features/lobby';
import { serverAge } from '#sandbox/features/login';
import type { Contest } from '#sandbox/features/rank';
import type { TaskList } from '#sandbox/features/task';
import { isVeteran } from '#sandbox/features/veteran';
import { type Claims, type Prizes, prizes, type Terms } from '#sandbox/services/claims';
import { dayOf, inPeriod, renewed, startOfDay } from '#sandbox/services/days';
import { tables } from '#sandbox/services/tables';
import { type Moment, type Timetable, timetable } from '#sandbox/services/timetable';
import { rulesOf } from '#table/activityRules';
import type { Activity, ActTaskInfo, S2CGetWishGiftData, Sent } from '#types/proto';
import { chosenPrize } from './choices';
import { FIRST_DAYS } from './groupIds';
import { placePrize } from './rankMail';

type Task = Pick<ActTaskInfo, 'Id' | 'Name' | 'Prize' | 'Target' | 'CounterType'> & Partial<ActTaskInfo>;

export interface Investment {
  data(player: Player): Sent<S2CGetWishGiftData>;
  /** It answers a `TAG`. */
  claim(player: Player, tier: number, day: number): number;
}

export interface ActivityPlan extends Omit<Sent<Activity>, 'Icon' | 'StartTime' | 'EndTime'> {
  ActId: number;
  Type: number;
  Name: string;
  /** The lobby area of its entrance, the container that lists it, and the icon that it has there. */
  area?: number;
  container?: number;
  icon?: number;
  /** Times of a timetable: "3 00:00" is the third day of the server, or of the cycle. Without `until` it goes on. */
  from?: string;
  until?: string;
  /** The days of a cycle. It runs once when absent. */
  repeats?: number;
  byServerDay?: boolean;
  /** The days in its tables are its own, not the server's. */
  countsOwnDays?: boolean;
  /** It is listed only for a player who has this function, and for whom `when` holds. */
  functionId?: number;
  when?(player: Player): boolean;
  /** Its entrance carries the corner mark. */
  marked?(player: Player): boolean;
  /** They start anew with each round, or with `daily` each day. Their ids must differ from all other activities'. */
  tasks?: Task[];
  daily?: boolean;
  /** While it holds, its tasks count but cannot be claimed. */
  locked?(player: Player): boolean;
  /** The value that its rows of `Cfg_ActReachReward` ask for; `type` is theirs. Changes are pushed. */
  score?(player: Player, type: number): number;
  /** Its ranking. The prizes, rows of `Cfg_ActRankPrize`, come by mail when the round ends. */
  contest?(player: Player): Contest;
  /** Free gifts that purchases earn: see `purchaseGifts`. */
  gifts?: Prizes;
  /** An investment: its tiers and what they pay by the day, in place of `gifts`. */
  invest?: Investment;
  /** What else can be claimed there: see `actPrizes`. */
  claims?: Claims[];
  /** Lights its badge, as a free pack and all that can be claimed do by themselves. */
  lit?(player: Player): boolean;
  /** An illustrated announcement while it runs; `opens` shows it at once. */
  notice?: { IconPath: string; PicPath: string; TitlePath: string; opens?(player: Player): boolean };
  /** It has begun ("running") or ended ("over"): settle here. */
  onPhase?(player: Player, now: Moment, before: Moment): void;
  /** What its visits need besides the time. */
  query?: Query;
}

export interface ActivityEntry {
  plan: ActivityPlan;
  timetable: Timetable;
  taskList?: TaskList;
  /** For its `score`. */
  rewards?: Prizes;
  claims: Claims[];
  /** Whether it runs for the player. Far cheaper than its record. */
  runs(player: Player): boolean;
  /** Undefined while it does not run for the player. What has not changed may be the same object again. */
  recordFor(player: Player): Sent<Activity> | undefined;
}

const FIRST_MOMENT = /^(1 )?0?0:00$/;

/** One entry of the calendar; list it under `activities` of the feature. */
export function activity(plan: ActivityPlan): ActivityEntry {
  const { area, container, icon = plan.ActId, from = '00:00', until, repeats, byServerDay, ...rest } = plan;
  const { functionId, when, marked: _marked, tasks, daily, locked, query, onPhase, countsOwnDays, ...others } = rest;
  const { score, contest, gifts, claims = [], lit: _lit, notice: _notice, invest: _invest, ...fields } = others;
  const waits = !repeats && !FIRST_MOMENT.test(from);
  const phases: Record<string, string> = {
    ...(waits && { coming: '00:00' }),
    running: from,
    ...(until && { over: until }),
  };
  const table = timetable({ title: plan.Name, phases, repeats: repeats ?? 'never', byServerDay, query, onPhase });
  if (!waits && !until) table.visits = [];
  const places = [area && { Pos: area }, container && { Container: container }].filter((place) => !!place);
  const Icon = places.map((place) => ({ ...place, Icon: icon, Order: plan.Order }));

  const firstDay = FIRST_DAYS[plan.ActId] ?? FIRST_DAYS[container ?? 0] ?? 0;
  const hasCome = (player: Player) => serverAge(player).ServerOpenAge >= firstDay || isVeteran(player);
  const runs = (player: Player) =>
    hasCome(player) &&
    table.at(player).phase === 'running' &&
    !(functionId && !isOpen(player, functionId)) &&
    when?.(player) !== false;

  let last: { origin: string; record: Sent<Activity> } | undefined;

  function recordFor(player: Player): Sent<Activity> | undefined {
    if (!runs(player)) return;
    const { from: StartTime, until } = table.at(player);
    const age = serverAge(player);
    const daysRun = Math.ceil((startOfDay(dayOf(player)) - StartTime) / DAY);
    const UnionStartDay = countsOwnDays ? daysRun + 1 : Math.max(age.UnionServerOpenAge - daysRun, 1);
    const WorldLevel = age.WorldLevel.WorldLevelOfToday;
    // Asked for after each request, and nearly always the same.
    const origin = `${StartTime} ${until} ${UnionStartDay} ${WorldLevel}`;
    if (last?.origin !== origin) {
      // What ends at 23:59:59 ends with the day.
      const EndTime = Number.isFinite(until) ? until + Number(until % MINUTE === MINUTE - 1) : 0;
      const times = { StartTime, EndTime, UnionStartDay, WorldLevel };
      last = { origin, record: { ...times, Icon, HelpId: rulesOf(plan.Type), ...fields } };
    }
    return last.record;
  }

  const own = { name: plan.Name, actId: plan.ActId, period: (player: Player) => table.at(player).round, isOpen: runs };
  const rows = tasks?.map((task) => ({ ...task, Param: task.Target }));
  const taskList = rows && {
    type: TaskType.TaskType_Activity,
    name: plan.Name,
    actId: plan.ActId,
    rows: (player: Player) => (runs(player) ? rows : []),
    period: daily ? dayOf : own.period,
    prize: chosenPrize,
    locked,
  };
  const steps = tables.Cfg_ActReachReward[plan.ActId];
  const rewards =
    score &&
    steps &&
    prizes({
      ...own,
      reached: (player) => steps.filter(({ Type, Score }) => score(player, Type) >= Score),
      goods: (_, { Items }) => Items,
    });
  const settled = renewed(own.period, () => ({ isPaid: false }));
  const place = contest && {
    ...own,
    countsAbsent: true,
    earned(player: Player) {
      const held = contest(player);
      return held.own > 0 ? [{ Id: 0, isLater: true, prize: () => placePrize(player, plan, held) }] : [];
    },
    isTaken: (player: Player) => settled(player).isPaid,
    take(player: Player) {
      settled(player).isPaid = true;
    },
  };
  return {
    plan,
    timetable: table,
    taskList,
    rewards,
    claims: [rewards, gifts, place, ...claims].filter((list) => !!list),
    runs,
    recordFor,
  };
}

export const calendarOf = (player: Player) => player.world.activities;

/** The entry of that id, while it runs for the player. Two that never run together may share an id. */
export const runningEntry = (player: Player, actId: number) =>
  calendarOf(player).find((entry) => entry.plan.ActId === actId && entry.runs(player));

export const entryOf = (player: Player, actId: number) =>
  calendarOf(player).find((entry) => entry.plan.ActId === actId);
const roundOf = (player: Player, actId: number) => entryOf(player, actId)?.timetable.at(player).round ?? 0;

/** Prizes of an activity that are claimed once in a round, or in a `period` of their own. List them under `claims` of its plan. */
export const actPrizes = <Row extends { Id: number }>(
  actId: number,
  terms: Omit<Terms<Row>, 'actId' | 'period' | 'isOpen'> & { period?: Terms<Row>['period'] },
) =>
  prizes({
    actId,
    period: (player) => roundOf(player, actId),
    isOpen: (player) => isRunning(player, actId),
    ...terms,
  });

/** State that starts anew with each round of its activity: `const luck = perRound(() => ({ draws: 0 }))`, then `luck(player, actId)`. */
export function perRound<State>(create: () => State): (player: Player, actId: number) => State {
  const all = slice(() => new Map<number, Map<number, State>>());
  return (player, actId) => {
    const rounds = all(player).get(actId) ?? new Map<number, State>();
    all(player).set(actId, rounds);
    return inPeriod(rounds, roundOf(player, actId), create);
  };
}

export const isRunning = (player: Player, actId: number) => !!runningEntry(player, actId);
