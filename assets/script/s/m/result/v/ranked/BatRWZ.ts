import type { Node } from '#engine';
import { createUi } from '#m/ui/createUi';
import { Views } from '#m/ui/Views';
import type { S2CPrizeReport } from '#types/proto';
import { BatRst } from '../../BatRst';
import { BatRtL } from '../../BatRtL';
import { ROUTE } from '../../kinds';
import { leaveResult } from '../leaveResult';
import { RankedPanel } from './RankedPanel';

/** The result of a king contest: the contestant's stars and the rewards. */
export class BatRWZ extends RankedPanel {
  static Show(report: S2CPrizeReport, overRound: number, isWon: boolean): void {
    RankedPanel.open(ROUTE.kingContest, Number(isWon), report, overRound);
  }

  /** It shows the contest's emblem until the stars come. */
  lv_box!: Node;
  win_box!: Node;
  fail_box!: Node;
  limitText!: Node;

  private _data: S2CPrizeReport | null = null;

  override init([report, overRound = 0]: [S2CPrizeReport, number?]): void {
    this._data = report;
    BatRtL.I.finishWith(this.node, report);
    const won = this.isSucc === 1;
    this.win_box.active = won;
    this.fail_box.active = !won;
    this.showStars(report);
    this.showRewards(report.Items);
    this.limitText.active = report.Items.length === 0;
    this.showHint(won ? 0 : overRound);
    this.fitFrame(won ? 'BatWin' : 'BatFal');
    this.countDown('确定', BatRst.I.timeNum, 0);
  }

  protected leave(): void {
    leaveResult(this._data);
  }

  private showStars(report: S2CPrizeReport): void {
    const onloadCall = (stars: Node) => {
      this.lv_box.clearChildren();
      Views.KStar.of(stars)?.init(report);
    };
    createUi({ prefabName: 'p/m/arena/wzzb/com/WZStar', parent: this.lv_box, onloadCall });
  }
}
