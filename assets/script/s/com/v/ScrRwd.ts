import { CmpBse } from '#m/ui/CmpBse';
import { ScrRwdState, type ScrRwdtemData } from '#s/com/actCom/records';
import { TaskState } from '#s/m/task/TaskType';
import type { ActTaskItem } from './ActTaskItem';

const TASK_STATES: Record<number, TaskState | undefined> = {
  [ScrRwdState.Claimed]: TaskState.Claimed,
  [ScrRwdState.NotAchieved]: TaskState.Running,
  [ScrRwdState.Claimable]: TaskState.Done,
};

/** A row of score or achievement rewards: the task row, without progress and with states of its own. */
export class ScrRwd extends CmpBse {
  row!: ActTaskItem;

  setData(data: ScrRwdtemData): void {
    const state = TASK_STATES[data.state] ?? Number.NaN;
    this.row.setData({ ...data, rewardCall: data.rewardCall, state, reddot: state === TaskState.Done });
  }
}
