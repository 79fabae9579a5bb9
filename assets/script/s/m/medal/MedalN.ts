import { Config } from '#m/cfg/Config';
import { single } from '#m/uts/single';
import { TaskNet } from '#s/m/task/TaskNet';

/** Claims the medal tasks. The medal itself arrives with the role's attributes. */
export class MedalN {
  static get I(): MedalN {
    return single(MedalN);
  }

  cGPrize(TaskId: number): void {
    const row = Config.I.Cfg_MedalTask[TaskId];
    if (row) TaskNet.I.C2SGetTaskPrize(TaskId, row.Type);
  }
}
