import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ActComM } from '#s/com/actCom/ActComM';
import type { TaskItem } from '#s/com/actCom/records';
import { ShowItems } from '#s/com/item/itemLists';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { PrizeTask } from '../kinds';
import { QlxrM } from '../QlxrM';
import { XRDJ } from './XRDJ';

/** The prize for a number of finished tasks. */
export class XRJL extends WinSm<WinFS1> {
  text!: Label;
  items!: Node;
  btn!: Node;
  btnText!: Label;
  red!: Node;
  got!: Node;

  private task: TaskItem | null = null;

  override onShow([task]: [TaskItem]): void {
    this.addE(EId.On_Task_Change, this.refresh);
    ShowItems(this.items, task.Prize);
    this.draw(task);
  }

  press(): void {
    const { task } = this;
    if (!task || task.State === TaskState.Running) this.colse();
    else if (QlxrM.I.isActJH) TaskNet.I.C2SGetTaskPrize(task.Id, task.Type);
    else {
      this.colse();
      XRDJ.Show(true);
    }
  }

  private refresh(): void {
    const task = ActComM.I.gTaskInf(QlxrM.I.ActId).find(({ Id }) => Id === this.task?.Id);
    if (task) this.draw(task);
  }

  private draw(task: TaskItem): void {
    this.task = task;
    const { State, TargetCount, AniId } = task;
    const deed = AniId === PrizeTask.grand ? `全部${TargetCount}` : TargetCount;
    this.text.string = `完成${deed}个任务可领取以下奖励`;
    this.btnText.string = State === TaskState.Running ? '确定' : '领取';
    this.btn.active = State !== TaskState.Claimed;
    this.got.active = State === TaskState.Claimed;
    this.red.active = State === TaskState.Done && Boolean(QlxrM.I.isActJH);
  }
}
