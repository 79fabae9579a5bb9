import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ActComM } from '#s/com/actCom/ActComM';
import type { ActTaskItemData, TaskItem } from '#s/com/actCom/records';
import { taskRow } from '#s/com/actCom/taskRow';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';

/** The tasks of one activity: it asks for them, follows their progress and claims. */
export class ActTaskList extends CmpBse {
  list!: List;
  /** Claimable, running, claimed. */
  tasks: TaskItem[] = [];
  /** Narrows or reorders what is listed: one day, one theme. */
  select: ((tasks: TaskItem[]) => TaskItem[]) | null = null;
  /** Gives the rows in place of the tasks' own. */
  source: ((actId: number) => ActTaskItemData[]) | null = null;
  onDrawn: (() => void) | null = null;

  private actId = 0;
  private rows: ActTaskItemData[] = [];

  show(actId: number): void {
    this.actId = actId;
    this.addEach([EId.On_Count_Task, EId.On_Task_Change], this.draw);
    CountActTaskN.I.C2SGetActTask(actId);
    this.draw();
  }

  draw(): void {
    const all = ActComM.I.gTaskInf(this.actId);
    this.tasks = this.select?.(all) ?? all;
    this.rows = this.source?.(this.actId) ?? this.tasks.map((task) => taskRow(task));
    this.list.numItems = this.rows.length;
    this.onDrawn?.();
  }

  renderRow(item: Node, index: number): void {
    const row = this.rows[index];
    if (row.taskId) item.name = `task${row.taskId}`;
    item.need('', ActTaskItem).setData(row);
  }
}
