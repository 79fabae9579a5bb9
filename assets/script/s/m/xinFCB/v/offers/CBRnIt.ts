import type { Label, Node, RichText } from '#engine';
import { Link } from '#m/mgr/Link';
import { Report, ReportEnum } from '#m/net/Report';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { gEnoughColor } from '#m/uts/colors';
import { ConvertNum } from '#m/uts/numbers';
import { inBrown } from '#m/uts/tints';
import { ShowItems } from '#s/com/item/itemLists';
import { TaskData } from '#s/m/task/TaskData';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import { type ActTaskInfo, Msg } from '#types/proto';

const TYPE = TaskType.TaskType_Activity;

/** One tier of recharging or spending. */
export class CBRnIt extends CmpBse {
  title!: RichText;
  progress!: Label;
  cells!: Node;
  /** Its children: not met, go, claim, claimed. */
  btnParent!: Node;
  redNd!: Node;

  private line: ActTaskInfo = new Msg.ActTaskInfo();

  private get task() {
    return TaskData.I.GetTaskByIdType(TYPE, this.line.Id);
  }

  stData(line: ActTaskInfo): void {
    this.line = line;
    const { State = TaskState.Running, Count = 0 } = this.task ?? {};
    const isRunning = State === TaskState.Running;
    ShowItems(this.cells, line.Prize);
    this.title.string = inBrown(line.Name);
    this.progress.string = `( ${ConvertNum(Count)}/${ConvertNum(line.Target)} )`;
    this.progress.node.color = gEnoughColor(!isRunning);
    const shown = isRunning ? Number(line.ClientFuncId > 0) : State + 1;
    for (const [at, child] of this.btnParent.children.entries()) child.active = at === shown;
    this.redNd.active = State === TaskState.Done;
  }

  go(): void {
    Link.I.To(this.line.ClientFuncId);
  }

  claim(): void {
    const { task } = this;
    if (!task) return;
    const done = () => MsgToast.ShowWithColor('领取成功');
    if (task.State === TaskState.Running) MsgToast.ShowWithColor('未达到领取条件');
    else if (TaskNet.I.C2SGetTaskPrize(this.line.Id, TYPE, 1, { done }))
      Report.I.SendDelay(ReportEnum.ChongBang_getRwd);
  }
}
