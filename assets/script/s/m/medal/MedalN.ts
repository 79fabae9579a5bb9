import { single } from '#m/uts/single';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskType } from '#s/m/task/TaskType';

/** Claims the medal tasks. The medal itself arrives with the role's attributes. */
export class MedalN {
  static get I(): MedalN {
    return single(MedalN);
  }

  cGPrize(TaskId: number): void {
    TaskNet.I.C2SGetTaskPrize(TaskId, TaskType.TaskType_Medal);
  }
}
