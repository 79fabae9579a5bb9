import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { String2Items } from '#m/uts/itemTexts';
import { ActComM } from '#s/com/actCom/ActComM';
import type { TaskItem } from '#s/com/actCom/records';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';

/** The tasks of one activity: it asks for them, follows their progress and claims. */
export class ActTaskList extends CmpBse {
  list!: List;
  /** Claimable, running, claimed. */
  tasks: TaskItem[] = [];
  /** Narrows or reorders what is listed: one day, one theme. */
  select: ((tasks: TaskItem[]) => TaskItem[]) | null = null;
  onDrawn: (() => void) | null = null;

  private actId = 0;

  show(actId: number): void {
    this.actId = actId;
    E.I.addE(EId.On_Count_Task, this.draw, this);
    E.I.addE(EId.On_Task_Change, this.draw, this);
    CountActTaskN.I.C2SGetActTask(actId);
    this.draw();
  }

  draw(): void {
    const all = ActComM.I.gTaskInf(this.actId);
    this.tasks = this.select?.(all) ?? all;
    this.list.numItems = this.tasks.length;
    this.onDrawn?.();
  }

  renderRow(item: Node, index: number): void {
    const task = this.tasks[index];
    const { Id, ActId, Type, State } = task;
    item.need('', ActTaskItem).setData({
      ...{ title: task.Desc, itemList: task.Prize, state: State, target: task.TargetCount, curr: task.CurrCount },
      ...{ funcId: task.FunId, reddot: State === TaskState.Done, taskId: Id },
      rewardCall: () => claim(task),
      rewardCallParam: { Id, ActId, Type },
    });
  }
}

function claim({ Id, Type, Prize }: TaskItem): void {
  const waitsForChoice = String2Items(Prize).some(({ id }, order) => id < 0 && !ActM.I().gTaskChoosePrize(Id, order));
  if (waitsForChoice) MsgToast.Show('请选择心仪的道具');
  else TaskNet.I.C2SGetTaskPrize(Id, Type);
}
