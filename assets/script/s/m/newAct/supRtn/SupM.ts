import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { OpnActM } from '#s/m/newAct/opnAct/OpnActM';
import { TaskState } from '#s/m/task/TaskType';

/** The activities that give back what was recharged or spent, and those that bind an account. */
export enum RebateActId {
  Rebate1 = 122_051,
  Rebate2,
  Rebate3,
  RebateBig,
  RebateSup,
  RebateSup2,
  RebateGifg,
  BindPhone,
  BindPhone1,
  FocusMp0,
}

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
