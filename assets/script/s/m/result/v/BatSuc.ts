/*
 * Shows the rewards of a win or a sweep in a window that confirms itself when its countdown ends.
 * `init` takes text and seconds from `BatRst`, fills the cells and keeps the window's height
 * fitted to them. The button and the timer end in `onConfirm`, which runs the leaving steps of
 * `onZheZhao` and then closes.
 */
import type { Label, Node } from '#engine';
import { Report, ReportEnum } from '#m/net/Report';
import { WinSe } from '#m/ui/WinSe';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CPrizeReport } from '#types/proto';
import { BatRst } from '../BatRst';
import { BatRtL } from '../BatRtL';
import { Outcome } from '../kinds';
import { leaveResult } from './leaveResult';

/** The plain reward panel of a won fight or a sweep. */
export class BatSuc extends WinSe {
  /** The card on which the cells stand. */
  rewards!: Node;
  cells!: Node;
  nothing!: Node;
  buttonText!: Label;
  override isSucc = 1;

  private report: S2CPrizeReport | null = null;
  private secondsLeft = 0;
  private confirmText = '';

  override init([report]: [S2CPrizeReport]): void {
    this.report = report;
    BatRtL.I.finishWith(this.node, report);
    this.secondsLeft = BatRst.I.timeNum;
    this.confirmText = BatRst.I.str_btnConfirm;
    this.schedule(this.countDown, 1);
    // Called at once so that the button has its text from the start. With 3 seconds it shows 3, 2
    // and 1, and the third tick confirms.
    this.countDown();
    this.onSetTitle(report.Type === Outcome.sweep ? '扫荡完成' : '挑战成功');
    this.nothing.active = report.Items.length === 0;
    ViewBlock.ShowItemList(this.cells, report.Items, { needName: true });
    // The card can change size after this method, so the window is fitted again on each change.
    this.rewards.on('size-changed', this.fitPaper, this);
    this.fitPaper();
  }

  override onZheZhao(): void {
    if (this.report) Report.I.SendDelay(ReportEnum.BatResult_close);
    leaveResult(this.report);
    // Clearing the report makes a second call harmless: nothing is sent, and `leaveResult` returns
    // on null.
    this.report = null;
  }

  override onConfirm(): void {
    this.onZheZhao();
    this.colse();
  }

  private fitPaper(): void {
    // The inner layout goes first, because the outer one places its blocks by their heights.
    this.rewards.$Layout?.updateLayout();
    const blocks = this.rewards.parent!.children;
    const first = blocks[0];
    const last = blocks.at(-1)!;
    this.rewards.parent!.$Layout?.updateLayout();
    // Distance from the top edge of the first block to the bottom edge of the last, with anchors
    // in the middle. For y 100 and height 40, then y -80 and height 60, it is 120 + 110 = 230.
    this.WFS.hug(first.y + first.height / 2 - last.y + last.height / 2);
  }

  private countDown(): void {
    if (this.secondsLeft === 0) this.onConfirm();
    else this.buttonText.string = `${this.confirmText}(${this.secondsLeft--}s)`;
  }
}
