import { Label, type Node, type ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { AskN } from './AskN';

/** Puts the questions, one after the other. */
export class Ask extends CmpBse<number> {
  static Show(askType: number): void {
    UIMgr.I.openPanel('p/m/answer/Ask', GmMgr.I.defaultUI, { createData: askType });
  }

  askType = 0;
  step!: Label;
  bar!: ProgressBar;
  question!: Label;
  options: Node[] = [];
  nextLb!: Label;
  /** From 1; 0 for none. */
  private chosen = 0;

  private get questions() {
    return Config.I.Cfg_Investigation[this.askType] ?? [];
  }

  override start(): void {
    this.askType = this.createData ?? 0;
    for (const [index, option] of this.options.entries()) UIMgr.I.clk(option, () => this.choose(index + 1), this);
    this.draw();
  }

  next(): void {
    const row = this.questions[AskN.I.answered];
    if (!this.chosen) MsgToast.Show('请先选择一个答案');
    else if (row) AskN.I.answer(this.askType, row.Id, this.chosen, () => this.isValid && this.draw());
  }

  private choose(option: number): void {
    this.chosen = option;
    for (const [index, node] of this.options.entries()) node.need('mark').active = index + 1 === option;
  }

  private draw(): void {
    const { questions } = this;
    const at = AskN.I.answered;
    if (at >= questions.length) {
      this.colse();
      return;
    }
    const texts = questions[at].Options.split('|');
    this.step.string = `${at + 1}/${questions.length}`;
    this.bar.progress = (at + 1) / questions.length;
    this.question.string = questions[at].Title;
    this.nextLb.string = at + 1 < questions.length ? '下一题' : '提交';
    for (const [index, option] of this.options.entries()) {
      option.active = index < texts.length;
      option.need('Label', Label).string = texts[index] ?? '';
    }
    this.choose(0);
  }
}
