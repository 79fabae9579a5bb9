/*
 * Runs the collecting activities, whose tasks are measured by the items a player holds. At load it
 * fills `gauges` with a counting function per counter number: for single items, for groups of
 * items and for suits. Two task lists draw their rows from the running activities, one for the
 * groups of the current turn and one for the lasting tasks. Claiming a group's prize takes its
 * items away, so they are noted in `found` for the suits, and the paid group goes on reporting
 * full progress.
 */
import { ActFn } from '#s/m/activy/ids';
import { PageKind } from '#s/m/activy/kinds';
import { COLLECTION_KIND, CollectAct, CollectCounter, GROUP_SETS } from '#s/m/clhClt/ids';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import {
  activity,
  countOf,
  feature,
  GROUP,
  grant,
  isRunning,
  type Player,
  pay,
  rowsOf,
  slice,
  TAG,
  tables,
  taskList,
  taskOf,
  weekOf,
} from '#sandbox/services';
import { Cfg_ActTask, KEEPSAKES, keepsakeId, stoneId } from '#table/actCollections';
import { claim, type TaskList } from './task';

const OPEN = { functionId: ActFn.activities };
const GROUPS = '痴情归离';
/** Each set of groups runs for one week in three. */
const TURNS = [
  { from: '1 00:00', until: '7 23:59:59' },
  { from: '8 00:00', until: '14 23:59:59' },
  { from: '15 00:00', until: '21 23:59:59' },
];

type Task = (typeof Cfg_ActTask)[number];

const tasksOf = (actId: number) => Cfg_ActTask.filter(({ Type }) => Type === actId);
const suitActs = () => rowsOf(tables.Cfg_Activity_Data).filter(({ ContainerId }) => ContainerId === CollectAct.suits);
const LAST_ITEM = keepsakeId(KEEPSAKES.length - 1, 2);

/**
 * Undoes the numbering of the item gauges below: counter `items + 5` belongs to item `stoneId(0) +
 * 5`. It fits only tasks with such a counter.
 */
const itemOf = ({ CounterType }: Task) => stoneId(0) + CounterType - CollectCounter.items;
/** The items that a task asks for are all there. */
const isFull = (player: Player, task: Task) => countOf(player, itemOf(task)) >= task.Param;
/** What has been given away counts for the suits all the same. */
const found = slice(() => new Set<number>());
/**
 * The last row of an activity is its final task and is left out, so of four rows at most three
 * count. The order of the rows in the table matters.
 */
const fullIn = (player: Player, actId: number) =>
  tasksOf(actId)
    .slice(0, -1)
    .filter((task) => isFull(player, task)).length;

const gauges: Record<number, (player: Player) => number> = {
  [CollectCounter.outfit]: (player) => fullIn(player, CollectAct.outfit),
};
for (let item = stoneId(0); item <= LAST_ITEM; item++)
  gauges[CollectCounter.items + item - stoneId(0)] = (player) => countOf(player, item);
// Counters follow the position in the flattened list, so a group added in the middle shifts the
// counters of the later ones.
for (const [at, actId] of GROUP_SETS.flat().entries())
  gauges[CollectCounter.groups + at] = (player) => fullIn(player, actId);
for (const at of [0, 1, 2])
  gauges[CollectCounter.suits + at] = (player) => {
    // For the ids `11|12|13`, with 11 held and 12 given away, the result is 2. A piece both held
    // and given away counts once, and a missing row gives 0.
    const pieces = tables.Cfg_ActGodSuit[CollectAct.suits + 1 + at]?.ItemID.split('|') ?? [];
    return pieces.filter((id) => countOf(player, Number(id)) || found(player).has(Number(id))).length;
  };

/**
 * The first activity of a set stands for the whole set, so its groups must run together.
 */
const groupsNow = (player: Player) => GROUP_SETS.find(([first]) => isRunning(player, first)) ?? [];
const groupTasks = (player: Player) => (isRunning(player, CollectAct.outfit) ? groupsNow(player).flatMap(tasksOf) : []);
const lastingTasks = (player: Player) =>
  isRunning(player, CollectAct.outfit) ? [CollectAct.outfit, ...suitActs().map(({ Id }) => Id)].flatMap(tasksOf) : [];

/** The next set of groups asks for the same keepsakes, so a group's prize is paid with them. */
function takeKeepsakes(player: Player, final: Task): void {
  // Rows without a prize name the items to take; the row that carries the prize is skipped.
  for (const task of tasksOf(final.Type).filter(({ Prize }) => !Prize)) {
    const id = itemOf(task);
    found(player).add(id);
    pay(player, { IId: id, N: task.Param });
  }
}

/** A group that has been paid stays full. */
function groupProgress(player: Player, task: Task): number | undefined {
  // The items are gone once the final task is claimed, so counting them again would make the other
  // tasks look unfinished. The final task itself gets no fixed value.
  const final = tasksOf(task.Type).at(-1);
  const isPaid = final && final !== task && taskOf(player, groups, final).S === TaskState.Claimed;
  return isPaid ? task.Param : undefined;
}

const groups: TaskList = taskList({
  type: TaskType.TaskType_Activity,
  name: GROUPS,
  rows: groupTasks,
  period: weekOf,
  progress: groupProgress,
  onClaimed: (player, task) => void (task.Prize && takeKeepsakes(player, task)),
  takesGoods: true,
});
const lasting = taskList({ type: TaskType.TaskType_Activity, rows: lastingTasks });

const isWaiting = (player: Player, list: TaskList) =>
  list.rows(player).some((row) => row.Prize && taskOf(player, list, row).S === TaskState.Done);

/** The collections, whose tasks count what the player holds. */
export default feature({
  client: 's/m/clhClt',
  activities: [
    activity({
      ActId: CollectAct.outfit,
      Type: COLLECTION_KIND,
      Name: '集缘阁',
      container: GROUP.more,
      ...OPEN,
      lit: (player) => isWaiting(player, groups) || isWaiting(player, lasting),
    }),
    ...GROUP_SETS.map(([ActId], at) =>
      activity({ ActId, Type: COLLECTION_KIND, Name: GROUPS, repeats: 21, ...TURNS[at], ...OPEN }),
    ),
    activity({
      ActId: CollectAct.gifts,
      Type: PageKind.gifts,
      Name: '集缘礼包',
      container: GROUP.gifts,
      ...OPEN,
      repeats: 7,
      until: '7 23:59:59',
    }),
  ],
  tasks: [groups, lasting],
  gauges,
  onVeteran: (player) =>
    grant(player, [
      ...[0, 1, 2, 3].map((at) => ({ IId: stoneId(at), N: 2 })),
      ...[0, 1].map((at) => ({ IId: keepsakeId(0, at), N: 1 })),
    ]),
  answers: {
    C2SActTaskOneKeyFinish(player, { ActId }, respond) {
      const ids = tasksOf(ActId).map(({ Id }) => Id);
      // An id without tasks answers closed and doesn't reach `claim`.
      const Tag = ids.length ? claim(player, TaskType.TaskType_Activity, 0, ids) : TAG.closed;
      respond({ Tag, ActId });
    },
  },
});
