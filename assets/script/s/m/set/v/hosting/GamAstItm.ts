import { Label, type Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { TimeLimit } from '#m/uts/durations';
import { SetGrey } from '#m/uts/sprites';
import type { Option } from '../../extraSettings';
import type { ListedTask } from '../../HostingTasks';
import { SetM } from '../../SetM';
import { tick } from '../ticks';

const FOREST_TRIAL = 307;
const RESETS_OFF = 2;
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
    this.note.string = task.LimitTime ? `${TimeLimit(task.LimitTime)}后可托管` : task.Desc;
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
    const at = this.optionLists.length + index;
    this.params[at] = Number(!this.params[at]);
    this.redraw();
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
