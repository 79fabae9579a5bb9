import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { ConvertNum } from '#m/uts/numbers';
import { SetGrey } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { TaskData } from '#s/m/task/TaskData';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import type { ActTaskInfo } from '#types/proto';
import { PgM } from '../PgM';

/** One growth reward, which only the owner of the life card can claim. */
export class LifCIt extends CmpBse {
  title!: Label;
  items!: Node;
  condition!: Label;
  getBtn!: Node;
  got!: Node;

  private taskId = 0;
  private canClaim = false;

  SetReturnCommon({ Id, Name, Prize, Target }: ActTaskInfo): void {
    const task = TaskData.I.GetTaskByIdType(TaskType.TaskType_Activity, Id);
    const isRunning = task?.State === TaskState.Running;
    const lacksCard = isRunning && !PgM.I.getIsLCard() && task.Count >= Target;
    const levels = task && `${ConvertNum(task.Count)}级/${ConvertNum(Target)}级`;
    this.taskId = Id;
    this.node.name = `growth${Target}`;
    this.canClaim = task?.State === TaskState.Done;
    this.title.string = Name;
    ShowItems(this.items, Prize);
    this.getBtn.active = this.canClaim || lacksCard;
    SetGrey(this.getBtn, !this.canClaim);
    this.got.active = task?.State === TaskState.Claimed;
    this.condition.node.active = !this.getBtn.active && !this.got.active;
    this.condition.string = levels ?? '任务条件异常';
    this.items.opacity = this.getBtn.active ? 255 : 170;
  }

  claim(): void {
    if (this.canClaim) TaskNet.I.C2SGetTaskPrize(this.taskId, TaskType.TaskType_Activity);
    else MsgToast.ShowWithColor('购买主角光环，即可领取成长奖励');
  }
}
