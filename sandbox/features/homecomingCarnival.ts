/*
 * Offers returned players a set of tasks and scores them by the tasks whose prizes they have
 * claimed. The rows of TASKS become the activity's tasks, and pointsOf later reads their state
 * back through the finished activity.
 */
import { ActFn } from '#s/m/activy/ids';
import { RETURN_CARNIVAL_KIND } from '#s/m/newAct/hgkh/ids';
import { StageFn } from '#s/m/stage/ids';
import { CounterType, TaskState } from '#s/m/task/TaskType';
import { TIMED } from '#sandbox/activity/timedDays';
import { activity, feature, type Player, taskOf } from '#sandbox/services';
import { VOTE } from '#table/campVotes';
import { ITEM } from '#table/items';
import { BACK } from '#table/returning';
import { hasReturned } from './returning';

const POINTS_PER_TASK = 10;

/**
 * The place in this list gives a task its Id, 122400 for the first and 122405 for the last, so a
 * new row belongs at the end if the others are to keep theirs. A row without a function gets
 * ClientFuncId 0.
 */
const TASKS: [name: string, counter: number, target: number, prize: string, functionId?: number][] = [
  ['重返仙界', CounterType.Level, 1, `${ITEM.goldChest}:1|${ITEM.jade}:20`],
  ['闯关获胜1次', CounterType.StageWins, 1, `${ITEM.peach}:2|${ITEM.silver}:10000`, StageFn.stage],
  ['闯关获胜5次', CounterType.StageWins, 5, `${ITEM.pearl}:1|${ITEM.silver}:20000`, StageFn.stage],
  ['快速挂机1次', CounterType.QuickGains, 1, `${ITEM.pills}:3|${ITEM.ingot}:100`, StageFn.idle],
  ['快速挂机3次', CounterType.QuickGains, 3, `${ITEM.pills}:5|${ITEM.ingot}:200`, StageFn.idle],
  ['累计登录3天', CounterType.LoginDays, 3, `${ITEM.jade}:50|${ITEM.purplePill}:3`],
];

const carnival = activity({
  ActId: VOTE.carnival,
  Type: RETURN_CARNIVAL_KIND,
  Name: '回归狂欢',
  container: BACK.window,
  Order: 3,
  functionId: ActFn.activities,
  ...TIMED.homecoming,
  when: hasReturned,
  query: { veteran: 1, away: 30 },
  tasks: TASKS.map(([Name, counter, Target, Prize, ClientFuncId = 0], at) => ({
    Id: 122_400 + at,
    Name,
    CounterType: counter,
    Target,
    Prize,
    ClientFuncId,
  })),
  score: pointsOf,
});

function pointsOf(player: Player): number {
  // Needs `carnival` to be assigned: a call while activity() is still building it would throw.
  const list = carnival.taskList;
  // A task that is finished but unclaimed brings nothing; four claimed ones make 40.
  const claimed = (list?.rows(player) ?? []).filter((row) => list && taskOf(player, list, row).S === TaskState.Claimed);
  return POINTS_PER_TASK * claimed.length;
}

/** The carnival of those who have come back. */
export default feature({ client: 's/m/newAct/hgkh', activities: [carnival] });
