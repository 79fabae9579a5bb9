import type { Label, Node, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { showServerPicture } from '#s/m/activy/serverPicture';
import { LHBM } from '#s/m/pt/LHBM';
import { LHBN } from '#s/m/pt/LHBN';
import type { CpsRPProgress, CpsRPTask } from '#types/proto';

const WITHOUT_A_WAY = 1;
const TAKEN = 1;

/** A task of the cash activity. */
export class LhbTsk extends CmpBse {
  icon!: Sprite;
  title!: Label;
  desc!: Label;
  goBtn!: Node;
  claimBtn!: Node;
  taken!: Node;
  out!: Node;
  notReached!: Node;
  private task?: CpsRPTask;

  setData(task: CpsRPTask, progress?: CpsRPProgress): void {
    const { Count = 0, FinishFlag = 0 } = progress ?? {};
    const takesPart = LHBM.I.gCurrUid() > 0;
    const isOpen = takesPart && !FinishFlag;
    this.task = task;
    showServerPicture(this.icon, '', task.TaskIcon);
    this.title.string = task.TaskName;
    this.desc.string = task.TaskContent;
    this.goBtn.active = isOpen && Count < task.Param && task.TaskType !== WITHOUT_A_WAY;
    this.notReached.active = isOpen && Count < task.Param && task.TaskType === WITHOUT_A_WAY;
    this.claimBtn.active = isOpen && Count >= task.Param;
    this.taken.active = takesPart && FinishFlag === TAKEN;
    this.out.active = takesPart && FinishFlag > TAKEN;
  }

  go(): void {
    if (this.task?.FuncId) Link.I.To(this.task.FuncId);
  }

  claim(): void {
    if (this.task) LHBN.I.finishTask(this.task.TaskId);
  }
}
