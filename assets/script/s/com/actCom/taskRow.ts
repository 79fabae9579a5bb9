import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { type ActTaskItemData, TASK_ENDED, type TaskItem } from './records';

type Claim = Pick<TaskItem, 'Id' | 'ActId' | 'Type'>;

/** An activity's task as the shared row shows it. One whose activity `isOver` can be neither claimed nor followed. */
export function taskRow(task: TaskItem, isOver = false): ActTaskItemData<Claim> {
  const { Id, ActId, Type, State } = task;
  return {
    title: task.Desc,
    itemList: task.Prize,
    target: task.TargetCount,
    curr: task.CurrCount,
    taskId: Id,
    state: isOver && State !== TaskState.Claimed ? TASK_ENDED : State,
    funcId: isOver ? undefined : task.FunId,
    reddot: State === TaskState.Done,
    // A prize may have to be chosen first.
    rewardCall: () => TaskNet.I.C2SGetTaskPrize(Id, Type, 1, { quiet: false }),
    rewardCallParam: { Id, ActId, Type },
  };
}

/** How far tasks with one counter have come. A task's count may stop at its target, so the highest is the true one. */
export function reachedIn(tasks: readonly Pick<TaskItem, 'CurrCount'>[]): number {
  return Math.max(0, ...tasks.map(({ CurrCount }) => CurrCount));
}
