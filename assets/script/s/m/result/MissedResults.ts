import { isValid, type Node } from '#engine';
import { Floor, Turn } from '#m/ui/Floor';
import { single } from '#m/uts/single';
import { summed } from '#s/m/bag/meltRules';
import { GKM } from '#s/m/stage/GKM';
import { type ItemData, Msg, type S2CPrizeReport } from '#types/proto';
import { BatRst } from './BatRst';
import { BatRtL } from './BatRtL';
import { BattleType, Outcome } from './kinds';
import { ResultPlugs } from './ResultPlugs';

/**
 * The results of automatic fights that ended while the player read a window. Their prizes are claimed and the fights
 * go on; the player is told when back, of all wins in one panel.
 */
export class MissedResults {
  static get I(): MissedResults {
    return single(MissedResults);
  }

  private panel: Node | null = null;
  private wins: S2CPrizeReport[] = [];
  private loss: S2CPrizeReport | undefined;

  /** The next automatic fight waits for the panel that tells of them. */
  get isTelling(): boolean {
    return isValid(this.panel);
  }

  /** False for a result that the player waits for. */
  takes(report: S2CPrizeReport): boolean {
    const isAside = Floor.I.isReading || GKM.I.hasGivenWay;
    if (!ResultPlugs.I.automatic[report.FBType]?.() || !isAside) return false;
    if (report.Type === Outcome.loss) this.loss = report;
    else this.wins.push(report);
    BatRtL.I.finish(report);
    Floor.I.speak(Turn.result, () => this.tell());
    return true;
  }

  /** For the win panel that opens now: its prize, that of a stage together with those missed, and from how many fights. */
  joinTo({ Items, FBType }: S2CPrizeReport): { items: ItemData[]; fights: number } {
    const missed = this.wins.filter((win) => win.FBType === FBType);
    this.wins = this.wins.filter((win) => win.FBType !== FBType);
    if (missed.length === 0) return { items: Items, fights: 1 };
    const all = [Items, ...missed.map((win) => win.Items)].flat();
    const counts = summed([[all.map(({ IId, N }) => ({ id: IId, num: N })), 1]]);
    return { items: [...counts].map(([IId, N]) => new Msg.ItemData({ IId, N })), fights: missed.length + 1 };
  }

  private tell(): void {
    const latest = this.wins.pop();
    if (latest) {
      BatRst.I.initBaseInfo(BattleType.SuccCommon);
      BatRst.I.showStageWin(latest, (panel) => (this.panel = panel));
    } else if (this.loss) {
      BatRst.I.shwFal(this.loss, 0);
      this.loss = undefined;
    }
    if (this.loss || this.wins.some(({ FBType }) => FBType !== latest?.FBType))
      Floor.I.speak(Turn.result, () => this.tell());
  }
}
