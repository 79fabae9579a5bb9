import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { SetGrey } from '#m/uts/sprites';
import type { TaskItem } from '#s/com/actCom/records';
import { ShowItems } from '#s/com/item/itemLists';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';

/** One milestone of the carnival's points. */
export class OpHItem extends CmpBse {
  points!: Label;
  prize!: Node;
  /** Lies over the prize while that can be claimed. */
  claimArea!: Node;
  got!: Node;
  marker!: Node;

  private task: TaskItem | null = null;

  upt(task: TaskItem): void {
    this.task = task;
    const isClaimed = task.State === TaskState.Claimed;
    this.points.string = String(task.TargetCount);
    ShowItems(this.prize, task.Prize.split('|')[0], true, false, (cell) => {
      cell.need('border').active = !isClaimed;
      SetGrey(cell, isClaimed);
    });
    this.got.active = isClaimed;
    this.claimArea.active = task.State === TaskState.Done;
    SetGrey(this.marker, task.State === TaskState.Running);
  }

  claim(): void {
    if (this.task) TaskNet.I.C2SGetTaskPrize(this.task.Id, this.task.Type);
  }
}
