import { CounterType, TaskState } from '#s/m/task/TaskType';
import { awaitsChoice } from '#sandbox/activity/choices';
import { feature, type Player, slice } from '#sandbox/feature';
import type { Goods } from '#sandbox/services/amounts';
import type { Claims } from '#sandbox/services/claims';
import { daily, dayOf, inPeriod } from '#sandbox/services/days';
import { gaugesOf, type ReadGauge } from '#sandbox/services/gauges';
import { TAG } from '#sandbox/services/tags';
import { ITEM } from '#table/items';
import { ProtoId, type TaskEntry } from '#types/proto';
import { grant } from './bag';
import { lookAtClaims } from './claims';
import { levelOf } from './level';
import { attrs, isInGame } from './role';

/** `Param` is the count to reach. */
export interface TaskRow {
  Id: number;
  CounterType: number;
  Param: number;
  Prize?: string;
}

export interface TaskList<Row extends TaskRow = TaskRow> {
  /** The `TaskType` under which the client files them. Lists may share one. */
  type: number;
  /** Heads the letter with what was not claimed in its period. */
  name?: string;
  /** The activity whose badge they light. */
  actId?: number;
  /** The tasks that the player has now. */
  rows(player: Player): readonly Row[];
  /**
   * Counts and claims start anew when this changes: `dayOf`, `weekOf`, the round of a timetable. Such a list counts
   * a deed only while it has a task for it, and one of the day also what came before it on the day of its opening; one
   * without a period counts the role's whole life.
   */
  period?(player: Player): number;
  /** In place of the counter, for a task with conditions of its own; undefined leaves it to the counter. */
  progress?(player: Player, row: Row): number | undefined;
  /** While it holds, a task that has reached its target goes on running: a purchase must come first. */
  locked?(player: Player): boolean;
  /** The row's `Prize` when absent. */
  prize?(player: Player, row: Row): Goods;
  onClaimed?(player: Player, row: Row): void;
  /** Each claim takes what its task measures, so that must still be there. Without it a task stays reached for good. */
  takesGoods?: boolean;
}

/** Lets `progress`, `prize` and `onClaimed` know the type of the rows. */
export const taskList = <Row extends TaskRow>(list: TaskList<Row>): TaskList => list;

const EVERY_DONE_TASK = 0;

const lifetime = slice(() => new Map<number, number>());
interface Ledger {
  counts: Map<number, number>;
  claimed: Set<number>;
  /** By task, the target that was reached. */
  reached: Map<number, number>;
}
const ledgers = slice(() => new Map<TaskList, Map<number, Ledger>>());
/** What the client knows of each task; nothing before the login. */
const session = slice(() => ({ told: undefined as Map<number, number> | undefined }));
const today = daily(() => new Map<number, number>());

const listsOf = (player: Player) => player.world.tasks;

const periodOf = (player: Player, { period }: TaskList) => period?.(player) ?? 0;

/** Made with the list's first use, which is also when it opens. */
function ledgerOf(player: Player, list: TaskList) {
  const known = ledgers(player).get(list) ?? new Map<number, Ledger>();
  ledgers(player).set(list, known);
  return inPeriod(known, periodOf(player, list), () => ({
    counts: list.period ? countsBefore(player, list) : lifetime(player),
    claimed: new Set(),
    reached: new Map(),
  }));
}

const isTaken = (player: Player, list: TaskList, id: number) =>
  ledgers(player).get(list)?.get(periodOf(player, list))?.claimed.has(id) ?? false;

/** For a list that opens during the day: one of the day counts what was done before, any other only today's visit. */
function countsBefore(player: Player, { period }: TaskList): Map<number, number> {
  const done = [...today(player)];
  return new Map(period === dayOf ? done : done.filter(([counter]) => counter === CounterType.LoginDays));
}

/** Counts a deed for every task that asks for it. */
export function count(player: Player, counter: number, times = 1): void {
  const asking = listsOf(player).filter(
    (list) => list.period && list.rows(player).some((row) => row.CounterType === counter),
  );
  const ledgersOfLists = asking.map((list) => ledgerOf(player, list).counts);
  for (const counts of [lifetime(player), today(player), ...ledgersOfLists]) {
    counts.set(counter, (counts.get(counter) ?? 0) + times);
  }
  for (const { onCounted } of player.world.features) onCounted?.(player, counter, times);
  tellTasks(player);
}

/** Where one task stands. */
export function taskOf(player: Player, list: TaskList, row: TaskRow, readGauge?: ReadGauge): TaskEntry {
  const { counts, claimed, reached } = ledgerOf(player, list);
  const counter = row.CounterType;
  const gauge = () => (readGauge ? readGauge(counter) : player.world.gauges[counter]?.(player));
  const measured = () => list.progress?.(player, row) ?? gauge() ?? counts.get(counter) ?? 0;
  const C = reached.get(row.Id) === row.Param ? row.Param : Math.min(measured(), row.Param);
  const open = C < row.Param || list.locked?.(player) ? TaskState.Running : TaskState.Done;
  return { Id: row.Id, T: list.type, C, S: claimed.has(row.Id) ? TaskState.Claimed : open };
}

/** Cheap to compare: after each request there are thousands. */
const keyOf = ({ T, Id }: TaskEntry) => T * 2 ** 32 + Id;
const stateOf = ({ C, S }: TaskEntry) => C * 4 + S;

/** Sends what has changed, with those that have just left their list. */
function tellTasks(player: Player, leaving: TaskEntry[] = []): void {
  const { told } = session(player);
  if (!told) return;
  const readGauge = gaugesOf(player);
  const latest = new Map(leaving.map((task) => [keyOf(task), task]));
  for (const list of listsOf(player)) {
    for (const row of list.rows(player)) {
      const task = taskOf(player, list, row, readGauge);
      if (task.C === row.Param && !list.takesGoods) ledgerOf(player, list).reached.set(row.Id, row.Param);
      latest.set(keyOf(task), task);
    }
  }
  const Task: TaskEntry[] = [];
  for (const [key, task] of latest) {
    const state = stateOf(task);
    if (told.get(key) !== state) Task.push(task);
    told.set(key, state);
  }
  if (Task.length) player.send(ProtoId.S2CRoleTask_ID, { Task });
}

const prizeOf = (player: Player, list: TaskList, row: TaskRow) => (list.prize ? list.prize(player, row) : row.Prize);

/** Id 0 claims all that wait in the lists of the type, but for those whose prize is still to be chosen; `of` narrows them to some tasks. */
export function claim(player: Player, type: number, id: number, of?: readonly number[]): number {
  const lists = listsOf(player).filter((list) => list.type === type);
  const reached = lists.flatMap((list) =>
    list
      .rows(player)
      .filter(
        (row) =>
          (of ? of.includes(row.Id) : row.Id === id || id === EVERY_DONE_TASK) &&
          taskOf(player, list, row).S === TaskState.Done,
      )
      .map((row) => ({ list, row })),
  );
  const done = reached.filter(({ row }) => !awaitsChoice(player, row));
  if (done.length === 0) {
    if (reached.length > 0) return TAG.unchosen;
    return lists.some((list) => isTaken(player, list, id)) ? TAG.taken : TAG.failed;
  }
  const prizes = done.map(({ list, row }) => prizeOf(player, list, row));
  for (const { list, row } of done) ledgerOf(player, list).claimed.add(row.Id);
  const claimed = done.map(({ list, row }) => taskOf(player, list, row));
  for (const { list, row } of done) list.onClaimed?.(player, row);
  tellTasks(player, claimed);
  grant(player, prizes);
  lookAtClaims(player);
  return TAG.done;
}

/** What a list with a period owes at its end. */
export function claimsOf(list: TaskList): Claims {
  const { name = '任务', actId, period = () => 0 } = list;
  return {
    name,
    actId,
    period,
    isOpen: (player) => !list.locked?.(player) && list.rows(player).length > 0,
    earned(player, readGauge = gaugesOf(player)) {
      const done = list.rows(player).filter((row) => taskOf(player, list, row, readGauge).S === TaskState.Done);
      return done.map((row) => {
        const prize = { goods: prizeOf(player, list, row) };
        return { Id: row.Id, prize: () => prize, alsoBrings: () => list.onClaimed?.(player, row) };
      });
    },
    isTaken: (player, id) => isTaken(player, list, id),
    take(player, ids) {
      for (const id of ids) ledgerOf(player, list).claimed.add(id);
    },
  };
}

/** Once a day. */
export function countVisit(player: Player): void {
  if (!today(player).has(CounterType.LoginDays)) count(player, CounterType.LoginDays);
}

/** Counts, pushes and pays the `tasks` of all features. */
export default feature({
  client: 's/m/task',
  // After all others, whose state the tasks measure.
  step: 'sum',
  claimsOf,
  gauges: {
    [CounterType.Stage]: (player) => attrs(player).CurrStage,
    [CounterType.Level]: levelOf,
    [CounterType.FightValue]: (player) => attrs(player).FightValue,
  },
  onLogin(player) {
    session(player).told = new Map();
    tellTasks(player);
    lookAtClaims(player);
  },
  onNewDay: (player) => isInGame(player) && countVisit(player),
  onSpent(player, cost) {
    for (const { IId, N } of cost) if (IId === ITEM.jade) count(player, CounterType.JadeSpent, N);
  },
  afterChange(player) {
    tellTasks(player);
    lookAtClaims(player);
  },
  onLeave(player) {
    session(player).told = undefined;
  },
  onAttrs(player, changes) {
    if ('CurrStage' in changes || 'Level' in changes) tellTasks(player);
  },
  answers: {
    C2SGetTaskPrize: (player, { TaskId, TaskType }, respond) =>
      respond({ Tag: claim(player, TaskType, TaskId), TaskId, TaskType }),
    C2SAchieveShow: (_player, { Ids }, respond) => respond({ Ids }),
  },
});
