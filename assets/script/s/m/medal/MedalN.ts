import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { TaskType } from '#s/m/task/TaskType';
import { ProtoId } from '#types/proto';

/** Claims the medal tasks. The medal itself arrives with the role's attributes. */
export class MedalN extends NetBse {
  static get I(): MedalN {
    return single(MedalN);
  }

  cGPrize(TaskId: number): void {
    const request = { TaskId, TaskType: TaskType.TaskType_Medal, Multi: 1 };
    this.ask(ProtoId.C2SGetTaskPrize_ID, request, ProtoId.S2CGetTaskPrize_ID);
  }
}
