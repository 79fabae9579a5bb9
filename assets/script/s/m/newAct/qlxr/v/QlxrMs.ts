import type { Label, Node } from '#engine';
import { Color } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { TaskItem } from '#s/com/actCom/records';
import { TaskState } from '#s/m/task/TaskType';
import { QlxrM } from '../QlxrM';

/** One milestone of the search. */
export class QlxrMs extends CmpBse {
  red!: Node;
  gain!: Node;
  lpro!: Label;
  private task: TaskItem | null = null;

  upt(task: TaskItem): void {
    this.task = task;
    this.gain.active = task.State === TaskState.Claimed;
    this.red.active = task.State === TaskState.Done && Boolean(QlxrM.I.isActJH);
    this.lpro.string = `(${task.CurrCount}/${task.TargetCount})`;
    this.lpro.node.color = Color.from(task.CurrCount < task.TargetCount ? this.color_r : this.color_g);
  }

  open(): void {
    if (this.task) this.show(this.task);
  }

  show(task: TaskItem): void {
    const size = { width: 650, height: 460 };
    UIMgr.I.showWinFSmall1({ prefabName: 'p/m/newAct/qlxr/XRJL', title: '奖励', size }, task);
  }
}
