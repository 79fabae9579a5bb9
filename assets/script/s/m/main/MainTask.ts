import type { Label, Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { TaskData } from '#s/m/task/TaskData';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState, TaskType } from '#s/m/task/TaskType';

const ON_DARK = { running: '#ffd877', done: '#6cf08a' };

/** The task line: the current task of the main line. A tap claims its prize, or leads to where it is done. */
export class MainTask extends CmpBse {
  plate!: Node;
  goal!: Label;
  progress!: Label;
  claimable!: Node;

  override start(): void {
    this.addEach([EId.On_Task_Change, EId.On_Count_Task], this.draw);
    this.draw();
  }

  onTap(): void {
    const current = TaskData.I.mainTask();
    if (current?.task.State === TaskState.Done) TaskNet.I.C2SGetTaskPrize(current.task.Id, TaskType.TaskType_Main);
    else if (current) Link.I.To(current.row.FuncId);
  }

  private draw(): void {
    const current = TaskData.I.mainTask();
    this.plate.active = current !== null;
    if (!current) return;
    const { row, task } = current;
    const isDone = task.State === TaskState.Done;
    this.goal.string = row.Name;
    this.progress.string = isDone ? '点击领取' : `${Math.min(task.Count, row.Param)}/${row.Param}`;
    this.progress.node.color = isDone ? ON_DARK.done : ON_DARK.running;
    this.claimable.active = isDone;
  }
}
