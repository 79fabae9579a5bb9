import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { CmpBse } from '#m/ui/CmpBse';
import { ANSWER_WITHIN_MS, GENERAL_REFUSAL, tellRefusal } from '#m/ui/OpenRequests';
import { String2Item } from '#m/uts/itemTexts';
import { setState } from '#m/uts/sprites';
import type { TimerHandle } from '#m/uts/TaskQueue';
import type { TaskItem } from '#s/com/actCom/records';
import { BgItem } from '#s/com/item/BgItem';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { ProtoId, type S2CGetTaskPrize } from '#types/proto';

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

  private waiting: TimerHandle | null = null;

  override onLoad(): void {
    E.I.addNE(ProtoId.S2CGetTaskPrize_ID, (reply) => this.answered(reply), this);
  }

  upt(task: Pick<TaskItem, 'Id' | 'Type' | 'State' | 'TargetCount' | 'Prize'>): void {
    const isAsked = this.waiting && task.Id === this.taskId && task.State === TaskState.Done;
    if (!isAsked) this.stopWaiting();
    this.taskId = task.Id;
    this.taskType = task.Type;
    this.state = isAsked ? TaskState.Claimed : task.State;
    this.labNum.string = String(task.TargetCount);
    const { id, num } = String2Item(task.Prize);
    const options = { needLink: task.State !== TaskState.Done, needName: false, needLevel: false };
    BgItem.fillSlot(this.itemBox, { IId: id, N: num }, options);
    this.hadGot.active = task.State === TaskState.Claimed;
    this.redDot.active = task.State === TaskState.Done;
    setState(this.dot.$Sprite, task.State === TaskState.Running);
  }

  claim(): void {
    if (this.state !== TaskState.Done) return;
    this.state = TaskState.Claimed;
    this.waiting = this.after(ANSWER_WITHIN_MS, () => this.offerAgain(GENERAL_REFUSAL));
    TaskNet.I.C2SGetTaskPrize(this.taskId, this.taskType);
  }

  private answered({ Tag, TaskId, TaskType }: S2CGetTaskPrize): void {
    if (!this.waiting || TaskId !== this.taskId || TaskType !== this.taskType) return;
    if (Tag) this.offerAgain(Tag);
    else this.stopWaiting();
  }

  private offerAgain(tag: number): void {
    tellRefusal(tag);
    this.stopWaiting();
    this.state = TaskState.Done;
  }

  private stopWaiting(): void {
    this.cancel(this.waiting);
    this.waiting = null;
  }
}
