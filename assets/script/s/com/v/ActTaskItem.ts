import { instantiate, type Label, type Node, type ProgressBar, type RichText, type Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { StringFormat } from '#m/uts/placeholders';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { UIUtils } from '#m/uts/UIUtils';
import { type ActTaskItemData, TASK_ENDED } from '#s/com/actCom/records';
import { ShowItems } from '#s/com/item/itemLists';
import { TaskState } from '#s/m/task/TaskType';
import { ActSelBtn } from './ActSelBtn';

const CHANGEABLE = 1;
const FIXED = 2;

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
  /** Beside the jump, for a task that can also be finished at once. */
  btnFinish!: Node;
  btnGain!: Node;
  nRed!: Node;
  nGetted!: Node;
  nNotEnough!: Node;
  nEnded!: Node;
  /** Only in a row that has room for choose-one prizes, which stand before the others. */
  choices: Node | null = null;
  choicePre: Node | null = null;

  data: ActTaskItemData | null = null;

  /** `style` names pictures for the row's ground and for that of its title. */
  setData(data: ActTaskItemData, style: { taskbg?: string; tasktitle?: string } = {}): void {
    this.data = data;
    const { state, target = 0, curr = 0, funcId, fastComCall } = data;
    this.tTitle.string = StringFormat(data.title, data.param1 ?? '', data.param2 ?? '');
    this.tipLab.string = data.tipTxt ?? '';
    this.showPrizes(data);
    if (style.taskbg) setSprite(this.ground, style.taskbg);
    if (style.tasktitle) setSprite(this.titleGround, style.tasktitle);

    const reached = Math.min(curr, target);
    this.bar.node.active = target > 0;
    this.bar.progress = target > 0 ? reached / target : 0;
    this.txtProgress.string = `${ConvertNum(reached)}/${ConvertNum(target)}`;

    const isRunning = state === TaskState.Running;
    this.btnGo.active = isRunning && Boolean(funcId || fastComCall);
    this.goText.string = data.goName || (funcId ? '前往' : '快速完成');
    this.btnFinish.active = this.btnGo.active && Boolean(funcId && fastComCall);
    this.nNotEnough.active = isRunning && !this.btnGo.active;
    const wait = this.nNotEnough.$Label;
    if (wait) wait.string = data.waiting ?? '未达成';
    this.btnGain.active = state === TaskState.Done;
    UIUtils.shwBtnEff(this.btnGain, Boolean(data.glows && this.btnGain.active));
    SetGrey(this.btnGain, Boolean(data.isBarred));
    this.nRed.active = Boolean(data.reddot);
    this.nGetted.active = state === TaskState.Claimed;
    this.nEnded.active = state === TASK_ENDED;
  }

  go(): void {
    const functionId = this.data?.funcId;
    if (functionId) Link.I.To(functionId);
    else this.finish();
  }

  finish(): void {
    this.data?.fastComCall?.(this.data.rewardCallParam);
  }

  claim(): void {
    const { data } = this;
    (data?.rewardCall ?? data?.rechCall)?.(data?.rewardCallParam);
  }

  /** A negative id names the group of a choose-one prize. */
  private showPrizes({ itemList, taskId = 0, state }: ActTaskItemData): void {
    const { choices, choicePre } = this;
    const entries = String(itemList ?? '').split('|');
    ShowItems(this.cells, entries.filter((entry) => !entry.startsWith('-')).join('|'));
    if (!choices || !choicePre) return;
    for (const slot of [...choices.children]) slot.destroy();
    for (const [order, entry] of entries.entries()) {
      if (!entry.startsWith('-')) continue;
      const slot = instantiate(choicePre);
      slot.active = true;
      slot.x = (choices.childrenCount + 0.5) * slot.width - 5;
      choices.addChild(slot);
      const choice = slot.need('ActSelBtn', ActSelBtn);
      // The row has no room below the cell.
      choice.chageBtn.y = 64;
      choice.chageBtn.scale = 0.7;
      choice.initUi(Number.parseInt(entry, 10), taskId, order, state === TaskState.Claimed ? FIXED : CHANGEABLE);
    }
    this.cells.x = choices.x + choices.childrenCount * choicePre.width;
  }
}
