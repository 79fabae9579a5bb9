import type { Label, Node, ProgressBar } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { UIUtils } from '#m/uts/UIUtils';
import { ShowItems } from '#s/com/item/itemLists';
import { ShenYN } from '../../ShenYN';
import { type PositionTask, PositionTaskState } from '../../SYSWM';

/** A task that leads to the next god position. */
export class SWTkIt extends CmpBse {
  taskPro!: ProgressBar;
  taskDesc!: Label;
  btn_noAchieme!: Node;
  spr_noAchieme!: Node;
  btn_Achieme!: Node;
  spr_Achieme!: Node;
  reward!: Node;
  tProgBar!: Label;

  private task: PositionTask | null = null;

  setDt(task?: PositionTask): void {
    if (!task) return;
    this.task = task;
    const { State, FunId, CurrCount, TargetCount } = task;
    const isRunning = State === PositionTaskState.running;
    this.taskDesc.string = task.Desc;
    this.btn_noAchieme.active = isRunning && FunId > 0;
    this.spr_noAchieme.active = isRunning && !FunId;
    this.btn_Achieme.active = State === PositionTaskState.done;
    UIUtils.shwBtnEff(this.btn_Achieme, this.btn_Achieme.active, (glow) => glow.setScale(0.85, 0.92));
    this.spr_Achieme.active = State === PositionTaskState.claimed;
    this.tProgBar.string = `${CurrCount}/${TargetCount}`;
    this.taskPro.progress = TargetCount ? Math.min(1, CurrCount / TargetCount) : 1;
    ShowItems(this.reward, task.Prize);
  }

  go(): void {
    if (this.task?.FunId) Link.I.To(this.task.FunId);
  }

  claim(): void {
    if (this.task) ShenYN.I.c_C2JSZGetTaskPrize(this.task.Id);
  }
}
