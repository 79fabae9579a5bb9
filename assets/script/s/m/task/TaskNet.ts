import { AudEng } from '#m/mgr/AudEng';
import { TASK_DONE_SOUND } from '#m/mgr/sounds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import type { Outcomes } from '#m/ui/OpenRequests';
import { existing, single } from '#m/uts/single';
import { type C2SAchieveShow, ProtoId, type S2CGetTaskPrize, type Sent } from '#types/proto';
import { TaskData } from './TaskData';

/** The messages of tasks: their progress, their prizes, shown achievements and late sign-ins. */
export class TaskNet extends NetBse {
  static get I(): TaskNet {
    return single(TaskNet);
  }

  protected override readonly isQuiet = true;

  static get instance(): TaskNet | undefined {
    return existing(TaskNet);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CRoleTask_ID, (update) => TaskData.I.SetData(update));
    this.hearDone(ProtoId.S2CGetTaskPrize_ID, (reply) => {
      AudEng.I.playEffectMusic(TASK_DONE_SOUND, true);
      bus.onE(EId.On_YaoQianShu_Box, reply);
    });
    this.hearDone(ProtoId.S2CReSignCount_ID, (reply) => TaskData.I.setTaskResignCount(reply));
    this.relay(ProtoId.S2CAchieveShow_ID, EId.On_TaskAch_Close, (reply) => TaskData.I.setTaskRev(reply));
  }

  /** One claim is out at a time: whoever claims several sends the next from `done`. */
  C2SGetTaskPrize(TaskId: number, TaskType: number, Multi = 1, outcomes?: Outcomes<S2CGetTaskPrize>): boolean {
    return this.ask(ProtoId.C2SGetTaskPrize_ID, { TaskId, TaskType, Multi }, outcomes);
  }

  Send_GetTaskPrize(type: number, id = 0, multiple = 1): void {
    this.C2SGetTaskPrize(id, type, multiple);
  }

  C2SAchieveShow(request: Sent<C2SAchieveShow>): void {
    this.send(ProtoId.C2SAchieveShow_ID, request);
  }

  /** Signs in for a day that was missed. The result comes as a task update. */
  CSTaskReSign(ActId: number, TaskId: number): void {
    this.send(ProtoId.C2SReSign_ID, { ActId, TaskId });
  }

  CSReSignCount(ActId: number): void {
    this.send(ProtoId.C2SReSignCount_ID, { ActId });
  }
}
