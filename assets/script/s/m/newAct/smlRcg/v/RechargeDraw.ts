import type { Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import type { RewardEntry } from '#s/com/v/Reward1';
import type { RollLog } from '#s/com/v/RollLog';
import { type Pace, RunningLight } from '#s/com/v/RunningLight';
import { SkipDraws } from '#s/com/v/SkipDraws';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { inQuality, winner, withhold } from '#s/m/newAct/fndBao/drawn';
import { BatRtL } from '#s/m/result/BatRtL';
import type { RechargeDrawLog } from '#types/proto';
import { GO_AND_RECHARGE } from '../kinds';

const QUICK = 50;
const SLOW = 500;
const STEPS_OF_LAPS = 24;
const ASKED_AFTER_MS = 1000;

/** From the first slot: two laps and then on to the target, of which the last 3 to 5 steps are slow. */
const byTwoLaps: Pace = function* (_from, target, slots) {
  const steps = STEPS_OF_LAPS + target + 1;
  const slowFrom = steps - (3 + Math.floor(3 * Math.random()));
  for (let step = 0; step < steps; step++) yield [step % slots, step < slowFrom ? QUICK : SLOW];
};

/** Base of the draws that recharging earns. One is under way from its request until its prizes have been shown. */
export abstract class RechargeDraw extends BaseActivity {
  /** The highlights of the slots, in the order of the ring. */
  nde_itms: Node[] = [];
  nde_cent!: RollLog;

  protected isDrawing = false;
  protected light: RunningLight | undefined;

  override Show(actId: number): void {
    super.Show(actId);
    this.nde_cent.init(this.nde_cent.node.height);
    this.light ??= new RunningLight(this, this.nde_itms);
    if (!this.isDrawing) this.light.clear();
    this.ask();
  }

  /** The server keeps the prizes of a draw until they are claimed, also those of a page that is closed in mid-spin. */
  override onDestroy(): void {
    if (this.isDrawing) this.takePrizes();
  }

  /** For the page's data. */
  protected abstract ask(): void;

  /** Forgets the draw that has been shown. */
  protected abstract forget(): void;

  /** `send` answers whether the request has gone out. */
  protected begin(send: (refused: () => void) => boolean): void {
    if (this.isDrawing) return;
    this.isDrawing = send(() => {
      this.isDrawing = false;
    });
  }

  protected turnTo(slot: number, prizes: RewardEntry[], restMs = 0): void {
    withhold(prizes);
    const show = () => {
      this.takePrizes();
      Views.Reward1.Show(prizes);
      this.after(ASKED_AFTER_MS, this.ask);
    };
    if (SkipDraws.on) {
      this.light?.stopAt(slot);
      show();
      return;
    }
    this.light?.stopAt(0);
    this.light?.run(slot, () => this.after(restMs, show), byTwoLaps);
  }

  protected offerRecharge(): void {
    MsgBox.Ask('<color=#8d5d2c>抽奖次数不足，是否前往充值？</c>', () => Link.I.To(GO_AND_RECHARGE));
  }

  protected tellLog(entries: readonly RechargeDrawLog[]): void {
    const line = (entry: RechargeDrawLog) => `<color=#ffffff>天赐洪福[${winner(entry)}]获得了</c>${inQuality(entry)}`;
    this.nde_cent.setData(entries.map(line));
  }

  private takePrizes(): void {
    this.isDrawing = false;
    this.forget();
    BatRtL.I.sBattlePrice();
  }
}
