/*
 * Shows the rewards of a won fight and closes on a tap, a button or the end of a countdown. `show`
 * stores the report, fills the panel and starts the timer; the ways out all pass through
 * `onClose`, which does the shared leaving work once. They differ in the event they send and in
 * whether it goes out before or after the closing.
 */
import { guarded, type Label, type Node, type RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Report, ReportEnum } from '#m/net/Report';
import { CmpBse } from '#m/ui/CmpBse';
import { popIn } from '#m/ui/windowMotion';
import { EfcMgr } from '#s/uts/EfcMgr';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CPrizeReport } from '#types/proto';
import { BatRst } from '../BatRst';
import { DREAM_LAND_FIGHTS, PEAK_FINALS } from '../kinds';
import { ResultPlugs } from '../ResultPlugs';
import { backToPeakContest, leaveResult } from './leaveResult';

/** The panel of a won stage-like fight: the rewards, claimed by a tap or after a countdown. */
export class BatGKW extends CmpBse {
  panel!: Node;
  titleNode!: Node;
  /** Holds the reward cells. */
  view!: Node;
  nodeGuan!: Node;
  lblGuan!: Label;
  btnGet!: Node;
  exitBtn!: Node;
  btnLbl!: Label;
  /** Stands in for the rewards when there are none. */
  lab_Tip1!: Node;
  exmFgtT1!: RichText;
  exmFgtT2!: RichText;

  timeNum = 6;
  btnStr = '领取奖励';
  callBack: (() => void) | null = null;
  isDFJJ = false;
  dataInfo: S2CPrizeReport | null = null;

  show(report: S2CPrizeReport): void {
    this.dataInfo = report;
    this.isDFJJ = PEAK_FINALS.includes(report.FBType);
    // A text set on `BatRst` takes precedence; an empty one keeps the default.
    this.btnStr = BatRst.I.str_btnConfirm || this.btnStr;
    // The first tick comes after a second, so the starting 6 is written separately below. The
    // label then runs down to 1, and the sixth tick closes the panel.
    this.schedule(this.timeCnt, 1);
    this.showCountdown();
    this.exitBtn.active = DREAM_LAND_FIGHTS.includes(report.FBType);
    this.lab_Tip1.active = report.Items.length === 0;
    ViewBlock.ShowItemList(this.view, report.Items, { needName: true });

    // A battle type without a caption entry, or an entry that returns nothing, gives an empty
    // caption and no lines, which hides those nodes.
    const { caption = '', lines = [] } = ResultPlugs.I.captions[report.FBType]?.(report) ?? {};
    this.lblGuan.string = caption;
    this.nodeGuan.active = caption !== '';
    [this.exmFgtT1, this.exmFgtT2].forEach((text, index) => {
      // With one line, the first text shows it and the second is emptied and hidden.
      text.string = lines[index] ?? '';
      text.node.active = index < lines.length;
    });
    popIn(this.panel);
  }

  /** A tap beside the panel. */
  close(): void {
    // For dream land fights a tap outside counts as a claim and submits the result; elsewhere it
    // only closes.
    if (this.dataInfo && DREAM_LAND_FIGHTS.includes(this.dataInfo.FBType)) this.claim();
    else this.onClose();
  }

  claim(): void {
    if (this.dataInfo) E.I.onE(EId.On_FgtRst_Submit, this.dataInfo.FBType, true);
    this.onClose();
  }

  leaveParty(): void {
    E.I.onE(EId.On_HJ_GiveUpTeam);
    this.onClose();
  }

  timeCnt(): void {
    if (this.timeNum > 1) {
      this.timeNum--;
      this.showCountdown();
      return;
    }
    this.onClose();
    // `onClose` leaves `dataInfo` in place, so the type can still be read after the closing.
    if (this.dataInfo) E.I.onE(EId.On_FgtRst_LeftTimeOver, this.dataInfo.FBType, true);
  }

  onClose(): void {
    // Stops a second pass once the panel is gone, so the callback and the flight of rewards are
    // not repeated.
    if (!this.isValid) return;
    this.unschedule(this.timeCnt);
    // An error in the callback is contained here, so the steps below still run and the panel still
    // closes.
    guarded('closing a result', () => this.callBack?.());
    if (this.isDFJJ) backToPeakContest();
    Report.I.SendDelay(ReportEnum.BatResult_close);
    guarded('the flight of rewards', () => EfcMgr.I.prizFly(GmMgr.I.topUI, { dr: this.dataInfo }));
    leaveResult(this.dataInfo);
    this.colse();
  }

  private showCountdown(): void {
    this.btnLbl.string = `${this.btnStr}(${this.timeNum}s)`;
  }
}
