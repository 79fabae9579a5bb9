import { DAY, MINUTE } from '#m/uts/timeUnits';
import { TaskType } from '#s/m/task/TaskType';
import { type Player, type Query, slice } from '#sandbox/feature';
import { isOpen } from '#sandbox/features/lobby';
import { serverAge } from '#sandbox/features/login';
import type { Contest } from '#sandbox/features/rank';
import type { TaskList } from '#sandbox/features/task';
import { isVeteran } from '#sandbox/features/veteran';
import { dayOf, startOfDay } from '#sandbox/services/days';
import { type Moment, type Timetable, timetable } from '#sandbox/services/timetable';
import { rulesOf } from '#table/activityRules';
import type { Activity, ActTaskInfo, S2CGetWishGiftData, Sent } from '#types/proto';
import { chosenPrize } from './choices';
import { FIRST_DAYS } from './groupIds';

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
  /** Its ranking. The prizes are rows of `Cfg_ActRankPrize`. */
  contest?(player: Player): Contest;
  /** Free gifts, each for `Need` purchases of its goods, or of the one goods `Gid`. */
  gifts?: { Id: number; Need: number; Prize: string; Gid?: number }[];
  /** An investment: its tiers and what they pay by the day, in place of `gifts`. */
  invest?: Investment;
  /** Lights its badge, as a task, a score reward, a gift or a free pack that waits does by itself. */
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
  /** Whether it runs for the player. Far cheaper than its record. */
  runs(player: Player): boolean;
  /** Undefined while it does not run for the player. What has not changed may be the same object again. */
  recordFor(player: Player): Sent<Activity> | undefined;
}

const FIRST_MOMENT = /^(1 )?0?0:00$/;

/** One entry of the calendar; list it under `activities` of the feature. */
export function activity(plan: ActivityPlan): ActivityEntry {
  const { area, container, icon = plan.ActId, from = '00:00', until, repeats, byServerDay, ...rest } = plan;
  const { functionId, when, marked: _marked, tasks, daily, locked, query, onPhase, ...others } = rest;
  const {
    score: _score,
    contest: _contest,
    gifts: _gifts,
    lit: _lit,
    notice: _notice,
    invest: _invest,
    ...fields
  } = others;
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
    const UnionStartDay = Math.max(age.UnionServerOpenAge - daysRun, 1);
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

  const rows = tasks?.map((task) => ({ ...task, Param: task.Target }));
  const taskList = rows && {
    type: TaskType.TaskType_Activity,
    rows: (player: Player) => (runs(player) ? rows : []),
    period: daily ? dayOf : (player: Player) => table.at(player).round,
    prize: chosenPrize,
    locked,
  };
  return { plan, timetable: table, taskList, runs, recordFor };
}

export const calendarOf = (player: Player) => player.world.activities;

/** The entry of that id, while it runs for the player. */
export function runningEntry(player: Player, actId: number): ActivityEntry | undefined {
  return calendarOf(player).find((entry) => entry.plan.ActId === actId && entry.runs(player));
}

/** State that starts anew with each round of its activity: `const luck = perRound(() => ({ draws: 0 }))`, then `luck(player, actId)`. */
export function perRound<State>(create: () => State): (player: Player, actId: number) => State {
  const all = slice(() => new Map<number, { round: number; state: State }>());
  return (player, actId) => {
    const entry = calendarOf(player).find(({ plan }) => plan.ActId === actId);
    const round = entry?.timetable.at(player).round ?? 0;
    const known = all(player).get(actId);
    const state = known?.round === round ? known.state : create();
    all(player).set(actId, { round, state });
    return state;
  };
}

export const isRunning = (player: Player, actId: number) => !!runningEntry(player, actId);
