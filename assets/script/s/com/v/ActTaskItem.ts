import type { Label, Node, ProgressBar, RichText, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { StringFormat } from '#m/uts/placeholders';
import { setSprite } from '#m/uts/sprites';
import { type ActTaskItemData, TASK_ENDED } from '#s/com/actCom/records';
import { ShowItems } from '#s/com/item/itemLists';
import { TaskState } from '#s/m/task/TaskType';

/** The shared task row: title, progress, prizes, and go, claim or claimed. */
export class ActTaskItem extends CmpBse {
  ground!: Sprite;
  titleGround!: Sprite;
  tTitle!: RichText;
  tipLab!: Label;
  cells!: Node;
  bar!: ProgressBar;
  txtProgress!: Label;
  btnGo!: Node;
  goText!: Label;
  btnGain!: Node;
  nRed!: Node;
  nGetted!: Node;
  nNotEnough!: Node;
  nEnded!: Node;

  data: ActTaskItemData | null = null;

  /** `style` names pictures for the row's ground and for that of its title. */
  setData(data: ActTaskItemData, style: { taskbg?: string; tasktitle?: string } = {}): void {
    this.data = data;
    const { state, target = 0, curr = 0, funcId, fastComCall } = data;
    this.tTitle.string = StringFormat(data.title, data.param1 ?? '', data.param2 ?? '');
    this.tipLab.string = data.tipTxt ?? '';
    ShowItems(this.cells, data.itemList);
    if (style.taskbg) setSprite(this.ground, style.taskbg);
    if (style.tasktitle) setSprite(this.titleGround, style.tasktitle);

    const reached = Math.min(curr, target);
    this.bar.node.active = target > 0;
    this.bar.progress = target > 0 ? reached / target : 0;
    this.txtProgress.string = `${ConvertNum(reached)}/${ConvertNum(target)}`;

    const isRunning = state === TaskState.Running;
    this.btnGo.active = isRunning && Boolean(funcId || fastComCall);
    this.goText.string = funcId ? data.goName || '前往' : '快速完成';
    this.nNotEnough.active = isRunning && !this.btnGo.active;
    this.btnGain.active = state === TaskState.Done;
    this.nRed.active = Boolean(data.reddot);
    this.nGetted.active = state === TaskState.Claimed;
    this.nEnded.active = state === TASK_ENDED;
  }

  go(): void {
    const { data } = this;
    if (data?.funcId) Link.I.To(data.funcId);
    else data?.fastComCall?.(data.rewardCallParam);
  }

  claim(): void {
    const { data } = this;
    (data?.rewardCall ?? data?.rechCall)?.(data?.rewardCallParam);
  }
}
