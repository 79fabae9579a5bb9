import type { Row } from '#m/cfg/Config';
import { PassTask } from '#s/com/v/PassTask';
import { TaskState } from '#s/m/task/TaskType';
import { PassTaskState } from '../../SYActCfg';
import { SYActM } from '../../SYActM';
import { SYActN } from '../../SYActN';

/** One task of the season's pass. */
export class SYTrTk extends PassTask {
  private taskId = 0;

  setData({ Id, Name, Exp, TargetCount, TaskLock, ClientFuncId }: Row<'Cfg_SY_PassCheckTask'>): void {
    this.taskId = Id;
    const { I = 0, S = 0 } = SYActM.I.getPassTaskStateByTaskId(Id) ?? {};
    const isClaimed = S === PassTaskState.Ywc;
    this.show({
      title: Name,
      exp: Exp,
      curr: I,
      target: TargetCount,
      funcId: ClientFuncId,
      state: isClaimed ? TaskState.Claimed : I >= TargetCount ? TaskState.Done : TaskState.Running,
      isLocked: TaskLock === 1 && !isClaimed && !SYActM.I.isPassBuyPrize(),
    });
  }

  protected override claim(): void {
    SYActN.I.c_C2JSZGetPassTaskPrize(this.taskId);
  }
}
