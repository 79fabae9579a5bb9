import type { Label, Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { UIUtils } from '#m/uts/UIUtils';
import type { TaskItem } from '#s/com/actCom/records';
import { BgItem } from '#s/com/item/BgItem';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';

/** A task of the group that is open. */
export class PMTkIt extends CmpBse {
  n_prize!: Node;
  t_Name!: Label;
  t_Pro!: Label;
  btn_Gain!: Node;
  btn_Go!: Node;
  n_Gain!: Node;

  private task: TaskItem | null = null;

  setData(task: TaskItem): void {
    this.task = task;
    const { State, TargetCount, Prize } = task;
    const { id, num } = String2Item(Prize);
    const count = State === TaskState.Running ? Math.min(task.CurrCount, TargetCount) : TargetCount;
    this.t_Name.string = task.Desc;
    BgItem.fillSlot(this.n_prize, { IId: id, N: num }, { needName: false, needLevel: false });
    this.t_Pro.string = `(${count}/${TargetCount})`;
    this.t_Pro.node.color = count < TargetCount ? this.color_r : this.color_g;
    this.btn_Go.active = State === TaskState.Running;
    this.btn_Gain.active = State === TaskState.Done;
    this.n_Gain.active = State === TaskState.Claimed;
    UIUtils.shwBtnEff(this.btn_Gain, this.btn_Gain.active);
  }

  claim(): void {
    if (this.task) TaskNet.I.C2SGetTaskPrize(this.task.Id, this.task.Type);
  }

  go(): void {
    Link.I.To(this.task?.FunId ?? 0);
  }
}
