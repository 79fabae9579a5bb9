import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { TimeLimit } from '#m/uts/durations';
import { SetGrey } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { XLSLM } from '#s/m/fuBen/xlsl/XLSLM';
import { CURRENCY } from '#s/m/shop/ids';
import type { Option } from '../../extraSettings';
import type { ListedTask } from '../../HostingTasks';
import { SetM } from '../../SetM';
import { tick } from '../ticks';

const FOREST_TRIAL = 307;
const RESETS_OFF = 2;
/** In the order of the trial's toggles: with what hosting may pay its resets. */
const RESET_COINS = [CURRENCY.ingot, CURRENCY.jade];
/** What the bare numerals of each choice count: alone, 一 looks like a dash. */
const COUNTED = ['', '层', '号'];

/** One task of the game assistant, with its extra settings: a tap on a choice takes the next option. */
export class GamAstItm extends CmpBse {
  box!: Node;
  note!: Label;
  extras!: Node;
  choices: Node[] = [];
  toggles: Node[] = [];

  private task!: ListedTask;

  show(task: ListedTask): void {
    this.task = task;
    this.node.name = `task${task.Id}`;
    this.box.need('Label', Label).string = task.Name;
    const isOpen = OpenLmtM.isOpen(task.FunId);
    // Behind a phone that is put away nobody reads the refusal.
    const isInVain = isOpen && task.Id === FOREST_TRIAL && XLSLM.I.hasNoTeam;
    const hint = isInVain ? '尚未上阵伙伴，无法挑战' : task.Desc;
    this.note.string = task.LimitTime ? `${TimeLimit(task.LimitTime)}后可托管` : hint;
    this.extras.active = isOpen && this.optionLists.some(({ length }) => length > 0);
    SetGrey(this.box, !isOpen);
    for (const [index, button] of this.choices.entries()) UIMgr.I.clk(button, () => this.nextOption(index), this);
    for (const [index, toggle] of this.toggles.entries()) UIMgr.I.clk(toggle, () => this.flipExtra(index), this);
    this.redraw();
  }

  flip(): void {
    if (this.task.LimitTime) MsgToast.Show(this.note.string);
    else if (OpenLmtM.CalcLimit(this.task.FunId) && this.stored) this.stored.Status = Number(!this.stored.Status);
    this.redraw();
  }

  private get stored() {
    return SetM.I.tasks.SevGamAstcfg?.[this.task.Id];
  }

  private get params(): number[] {
    return this.stored?.CfgParam ?? [];
  }

  private get optionLists(): Option[][] {
    const { selList, selList1, selList2 } = this.task.AddTogLi ?? {};
    return [selList, selList1, selList2].filter((list) => list !== undefined);
  }

  private nextOption(index: number): void {
    const options = this.optionLists[index];
    const at = options.findIndex(({ q }) => q === this.params[index]);
    this.params[index] = options[(at + 1) % options.length]?.q ?? 0;
    this.redraw();
  }

  private flipExtra(index: number): void {
    const { params } = this;
    const at = this.optionLists.length + index;
    const isOn = params[at] === 1;
    const flip = () => {
      params[at] = Number(!isOn);
      if (this.isValid) this.redraw();
    };
    const coin = RESET_COINS[index];
    const price = this.task.Id === FOREST_TRIAL ? XLSLM.I.resetsOfDay(coin) : 0;
    const sum = inGreen(`${price}${Config.I.GetCfgItemName(coin)}`);
    const question = `<color=#8d5d2c>勾选后，托管将自动重置已通关的仙林，每日最多花费${sum}，是否勾选？</c>`;
    if (isOn || !price) flip();
    else MsgBox.Show(question, { btnType: MsgBoxBtnType.Cancel_Confirm, btnConfirm: { text: '确定', func: flip } });
  }

  private redraw(): void {
    const { params, optionLists, task } = this;
    tick(this.box, this.stored?.Status === 1);
    for (const [index, button] of this.choices.entries()) {
      const chosen = optionLists[index]?.find(({ q }) => q === params[index]);
      button.active = Boolean(chosen);
      const isNumeral = chosen?.n.length === 1;
      button.need('Label', Label).string = (chosen?.n ?? '') + (isNumeral ? COUNTED[index] : '');
    }
    for (const [index, toggle] of this.toggles.entries()) {
      const extra = task.AddTogLi?.togList?.[index];
      toggle.active = Boolean(extra);
      toggle.need('Label', Label).string = extra?.name ?? '';
      tick(toggle, params[optionLists.length + index] === 1);
      SetGrey(toggle, task.Id === FOREST_TRIAL && params[0] === RESETS_OFF);
    }
  }
}
