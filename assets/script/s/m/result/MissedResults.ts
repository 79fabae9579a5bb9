import { isValid, type Node } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { isStageFight } from '#m/cfg/battleKinds';
import { Floor, Turn } from '#m/ui/Floor';
import { single } from '#m/uts/single';
import { summed } from '#s/m/bag/meltRules';
import { type ItemData, Msg, type S2CPrizeReport } from '#types/proto';
import { BatRst } from './BatRst';
import { BatRtL } from './BatRtL';
import { BattleType, Outcome } from './kinds';
import { ResultPlugs } from './ResultPlugs';

/**
 * The results that nobody could read: of automatic fights that ended behind a window, and of any fight that another one
 * has followed at once. Their prizes are claimed and the fights go on; the player is told when the screen is free, of all
 * wins in one panel.
 */
export class MissedResults {
  static get I(): MissedResults {
    return single(MissedResults);
  }

  private wins: S2CPrizeReport[] = [];
  private loss: S2CPrizeReport | undefined;
  /** It has been missed, and now has its turn. */
  private summoned: S2CPrizeReport | undefined;
  /** What the panel tells of, from the request for it to its end. */
  private told: S2CPrizeReport[] = [];
  private panel: Node | null = null;
  /** The panel of missed results is on its way or open. */
  private isCatchingUp = false;

  /** The next automatic fight waits for the panel that tells of them. */
  get isTelling(): boolean {
    return this.isCatchingUp && (this.panel === null || isValid(this.panel));
  }

  /** False for a result that the player waits for, and sees now. */
  takes(report: S2CPrizeReport): boolean {
    if (report === this.summoned && Floor.I.isFreeFor(Turn.result)) return false;
    const isAutomatic = ResultPlugs.I.automatic[report.FBType]?.() === true;
    const isUnread = isAutomatic && Floor.I.isReading;
    const { isFight, fightType } = BtlCfg.I;
    // One prize may end a whole chain of fights, the last of which is still playing. A slow server's belongs to one before.
    const isLate = report.Idx > 0 && BatRtL.I.playingIdx > report.Idx;
    const isOther = isFight && !isStageFight(fightType) && (isLate || fightType !== report.FBType);
    const isCovered = isOther && report.Type !== Outcome.sweep;
    if (!isUnread && !isCovered) return false;
    this.keep([report]);
    BatRtL.I.finish(report);
    return true;
  }

  /** For the win panel that opens now: its prize, that of a stage together with those missed, and from how many fights. */
  joinTo(report: S2CPrizeReport): { items: ItemData[]; fights: number } {
    const missed = this.wins.filter((win) => win.FBType === report.FBType);
    this.wins = this.wins.filter((win) => win.FBType !== report.FBType);
    this.told = [...missed, report];
    if (missed.length === 0) return { items: report.Items, fights: 1 };
    const all = this.told.flatMap(({ Items }) => Items);
    const counts = summed([[all.map(({ IId, N }) => ({ id: IId, num: N })), 1]]);
    return { items: [...counts].map(([IId, N]) => new Msg.ItemData({ IId, N })), fights: this.told.length };
  }

  /** A panel of this result stands now; null when it will not come. */
  stands(panel: Node | null, report: S2CPrizeReport): void {
    this.panel = panel;
    this.told = [report];
    if (!panel) this.isCatchingUp = false;
  }

  /** Nothing lies over a fight that begins. What the panel said is said again later. */
  makeWay(): void {
    const { panel, told } = this;
    if (!isValid(panel)) return;
    this.panel = null;
    this.keep(told);
    panel.destroy();
  }

  private keep(reports: readonly S2CPrizeReport[]): void {
    this.isCatchingUp = false;
    for (const report of reports) {
      if (report.Type === Outcome.loss) this.loss = report;
      else this.wins.push(report);
    }
    Floor.I.speak(Turn.result, () => this.tell());
  }

  private tell(): void {
    const latest = this.wins.pop();
    this.summoned = latest ?? this.loss;
    this.isCatchingUp = Boolean(this.summoned);
    this.panel = null;
    if (latest) {
      BatRst.I.initBaseInfo(BattleType.SuccCommon);
      BatRst.I.showStageWin(latest);
    } else if (this.loss) {
      BatRst.I.shwFal(this.loss, 0);
      this.loss = undefined;
    }
    if (this.loss || this.wins.some(({ FBType }) => FBType !== latest?.FBType))
      Floor.I.speak(Turn.result, () => this.tell());
  }
}
