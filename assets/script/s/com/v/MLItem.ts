import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { setState } from '#m/uts/sprites';
import type { TaskItem } from '#s/com/actCom/records';
import { BgItem } from '#s/com/item/BgItem';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';

/** A milestone of a task line: its target and its prize, which a tap claims. */
export class MLItem extends CmpBse {
  itemBox!: Node;
  labNum!: Label;
  dot!: Node;
  hadGot!: Node;
  redDot!: Node;

  taskId = 0;
  taskType = 0;
  state = TaskState.Running;

  upt(task: Pick<TaskItem, 'Id' | 'Type' | 'State' | 'TargetCount' | 'Prize'>): void {
    this.taskId = task.Id;
    this.taskType = task.Type;
    this.state = task.State;
    this.labNum.string = String(task.TargetCount);
    const { id, num } = String2Item(task.Prize);
    const options = { needLink: task.State !== TaskState.Done, needName: false, needLevel: false };
    BgItem.fillSlot(this.itemBox, { IId: id, N: num }, options);
    this.hadGot.active = task.State === TaskState.Claimed;
    this.redDot.active = task.State === TaskState.Done;
    setState(this.dot.$Sprite, task.State === TaskState.Running);
  }

  claim(): void {
    if (this.state === TaskState.Done) TaskNet.I.C2SGetTaskPrize(this.taskId, this.taskType);
  }
}
