import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskType } from '#s/m/task/TaskType';
import { ProtoId } from '#types/proto';

/** The claims of the collections. */
export class ClhN extends NetBse {
  static get I(): ClhN {
    return single(ClhN);
  }

  override init(): void {
    this.relay(ProtoId.S2CActTaskOneKeyFinish_ID, EId.ON_GL_OK);
    this.relay(ProtoId.S2CGetTaskPrize_ID, EId.ON_GL_PRIZ);
  }

  /** Claims all that waits in these activities, one after the other. */
  oneKey(ActId: number, ...others: number[]): void {
    const [next, ...rest] = others;
    const done = () => next && this.oneKey(next, ...rest);
    this.ask(ProtoId.C2SActTaskOneKeyFinish_ID, { ActId }, { done });
  }

  getPrize({ taskID }: { taskID: number }): void {
    TaskNet.I.C2SGetTaskPrize(taskID, TaskType.TaskType_Activity);
  }

  getFxPrize({ taskID }: { taskID: number }): void {
    TaskNet.I.C2SGetTaskPrize(taskID, TaskType.TaskType_Activity);
  }
}
