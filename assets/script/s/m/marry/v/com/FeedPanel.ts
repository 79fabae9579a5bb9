/*
 * Draws one feedable line from a `FeedStep` and passes button presses to callbacks set by the
 * owner. `show` keeps the last step, so that it can compare the next one and, if `isAutoUp` was
 * set beforehand, run the bar up. A run ends in `settle`, which draws the newest step kept.
 */
import type { Label, Node, ProgressBar } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { TimerHandle } from '#m/uts/TaskQueue';
import type { CostRow } from '#s/com/v/CostRow';
import type { FeedStep } from '../../steps';

const TICKS = 10;
/**
 * Ten ticks of 50 ms make a run of about half a second; the tick after them settles the bar.
 */
const TICK_MS = 50;

/** The level, bar, cost and buttons of whatever a couple feeds: intimacy, ring, token and house. */
export class FeedPanel extends CmpBse {
  lbl_LV!: Label;
  p_Pro!: ProgressBar;
  lbl_Pro!: Label;
  cost!: CostRow;
  n_onlyUp!: Node;
  n_YMJ!: Node;
  l_btAU: Label | null = null;
  reds: Node[] = [];

  onUp = (): void => {};
  onAuto = (): void => {};
  /** The next gain runs up the bar instead of jumping. */
  isAutoUp = false;

  private step?: FeedStep;
  private barRun: TimerHandle | null = null;

  show(step: FeedStep): void {
    const before = this.step;
    this.step = step;
    this.lbl_LV.string = `Lv.${step.level}`;
    this.n_onlyUp.active = Boolean(step.cost);
    this.n_YMJ.active = !step.cost;
    if (step.cost) this.cost.setData(step.cost.id, step.cost.num);
    for (const red of this.reds) red.active = step.isReady;
    const hasGained = before && (before.level !== step.level || before.exp !== step.exp);
    // On a level-up the bar fills only to the old `need`. Going from 80/100 to 15 on the next
    // level runs 80 to 100, then settles at 15.
    if (this.isAutoUp && hasGained)
      this.runBar(before.exp, step.level > before.level ? before.need : step.exp, before.need);
    else if (!this.barRun) this.settle();
  }

  up(): void {
    this.onUp();
  }

  auto(): void {
    this.onAuto();
  }

  private runBar(from: number, to: number, need: number): void {
    let tick = 0;
    // Cleared here, so one request animates one gain.
    this.isAutoUp = false;
    this.cancel(this.barRun);
    this.barRun = this.every(TICK_MS, () => {
      if (++tick > TICKS) this.settle();
      else this.drawBar(from + ((to - from) * tick) / TICKS, need);
    });
  }

  private settle(): void {
    this.cancel(this.barRun);
    this.barRun = null;
    if (this.step?.cost) this.drawBar(this.step.exp, this.step.need);
  }

  private drawBar(exp: number, need: number): void {
    // A `need` of 0 would otherwise divide by zero.
    this.p_Pro.progress = need ? Math.min(1, exp / need) : 0;
    this.lbl_Pro.string = `${Math.floor(exp)}/${need}`;
  }
}
