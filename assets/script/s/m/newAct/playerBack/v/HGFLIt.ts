import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { ActTaskItemData } from '#s/com/actCom/records';
import type { ActTaskItem } from '#s/com/v/ActTaskItem';
import { TaskState } from '#s/m/task/TaskType';

/** A task row that also asks for a level. */
export class HGFLIt extends CmpBse {
  row!: ActTaskItem;
  lvLab!: Label;
  labGetCond!: Label;
  condition!: Node;

  private level = 0;

  setItemData(data: ActTaskItemData, level: number): void {
    const { row } = this;
    this.level = level;
    row.setData(data);
    row.tTitle.node.active = false;
    this.lvLab.string = `${level}级`;
    this.labGetCond.string = `${level}级可领取`;
    const isTooLow = RoleM.I.getSLevel() < level;
    const isOpen = data.state !== TaskState.Claimed;
    this.condition.active = isTooLow && isOpen;
    row.nNotEnough.active = !isTooLow && data.state === TaskState.Running;
    row.bar.node.active = !isTooLow && isOpen;
    row.tipLab.node.active = !isTooLow && isOpen;
    row.tipLab.node.color = Number(data.curr) >= Number(data.target) ? this.color_g : this.color_r;
  }

  sayLevel(): void {
    MsgToast.Show(`达到${this.level}级可领取`);
  }
}
