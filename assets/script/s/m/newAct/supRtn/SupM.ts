import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { OpnActM } from '#s/m/newAct/opnAct/OpnActM';
import { TaskState } from '#s/m/task/TaskType';

/** The rebates: whether anything is left to claim. */
export class SupM extends ModBse {
  static get I(): SupM {
    return single(SupM);
  }

  /** False until its tasks are known. */
  checkAllGet(actId: number): boolean {
    const tasks = OpnActM.I.taskItemList(actId);
    return tasks.length > 0 && tasks.every(({ State }) => State === TaskState.Claimed);
  }
}
