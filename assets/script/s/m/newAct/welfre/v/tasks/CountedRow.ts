import type { Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ShowItems } from '#s/com/item/itemLists';
import { TaskData, type TaskRecord } from '#s/m/task/TaskData';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import type { ActTaskInfo } from '#types/proto';

export const progressOf = (task: ActTaskInfo) => TaskData.I.GetTaskByIdType(TaskType.TaskType_Activity, task.Id);
export const tinted = (color: string, text: string | number) => `<color=${color}>${text}</c>`;

/** Base of the rows of online and login rewards. Their page redraws them. */
export abstract class CountedRow extends CmpBse {
  titleD!: RichText;
  itemNd!: Node;
  btnGet!: Node;
  noGet!: Node;
  getSp!: Node;
  data!: ActTaskInfo;

  /** `name` is coloured. */
  protected abstract title(name: string, progress: TaskRecord | undefined): string;

  stData(task: ActTaskInfo): void {
    this.data = task;
    ShowItems(this.itemNd, task.Prize);
    this.stTask();
  }

  stTask(): void {
    const progress = progressOf(this.data);
    this.titleD.string = this.title(tinted('#8d4a2c', this.data.Name), progress);
    this.btnGet.active = progress?.State === TaskState.Done;
    this.getSp.active = progress?.State === TaskState.Claimed;
    this.noGet.active = !this.btnGet.active && !this.getSp.active;
  }

  claim(): void {
    TaskNet.I.C2SGetTaskPrize(this.data.Id, TaskType.TaskType_Activity);
  }
}
