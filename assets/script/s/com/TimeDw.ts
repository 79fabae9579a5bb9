import { isValid, type Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { TimeSpanFormat3 } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';

const TIME_PASSED = 1;
const ASK_AGAIN_SECONDS = 5;

/** A countdown label on the server's clock, in whole seconds. It stands still while its node is hidden. */
export class TimeDw extends CmpBse {
  timeLb: Label | null = null;
  /** False: only the callbacks run. */
  bShowT = true;
  /** 0 shows the time left, 1 the time passed. */
  typeT = 0;
  /** False shows the bare seconds. */
  bTmFm = true;
  timeFm = 'H:i:s';
  endLb = '00:00:00';
  prefix = '';
  suffix = '';

  time = 0;
  edTime = 0;
  endFun: (() => void) | null = null;
  ProgressFun: ((now: number) => void) | null = null;
  isShowEnd = true;

  private counting = false;
  private shownAt = 0;
  private askedAt = 0;

  /** Runs until `end` or, without one, for `duration`. An end that is not after the start is reached at once. */
  stTime(
    start: number,
    end: number,
    onEnd: (() => void) | null = null,
    duration = 0,
    onFrame: ((now: number) => void) | null = null,
    showEnd = true,
  ): void {
    this.time = start;
    this.edTime = end > 0 ? end : start + duration;
    this.endFun = onEnd;
    this.ProgressFun = onFrame;
    this.isShowEnd = showEnd;
    this.counting = start < this.edTime;
    if (this.counting) this.showTime(Math.min(Now(), this.edTime));
    else this.finish();
  }

  /** Counts down from now. At the end the last second stays on show. */
  runTo(end: number, onEnd: () => void): void {
    this.stTime(Now(), end, onEnd, 0, null, false);
  }

  /**
   * Counts down to the moment after which the server has news, and asks for them. Without such a moment it shows nothing.
   * A past one is asked about a moment later, for the page that shows it may have asked by itself; and if the answer names
   * a past one again, only after a while.
   */
  askAt(end: number, ask: () => void): void {
    if (end <= 0) {
      this.stopTime();
      return;
    }
    const now = Now();
    this.stTime(now, Math.max(end, now + 1, this.askedAt + ASK_AGAIN_SECONDS), () => {
      this.askedAt = Now();
      ask();
    });
  }

  /** Stops, and shows the text as it is. */
  stopTime(text = ''): void {
    this.counting = false;
    if (isValid(this.timeLb)) this.timeLb.string = text;
  }

  isTime(): boolean {
    return this.counting;
  }

  stTmLb(text: string | number): void {
    if (this.bShowT && isValid(this.timeLb)) this.timeLb.string = `${this.prefix}${text}${this.suffix}`;
  }

  override update(): void {
    if (!this.counting) return;
    const now = Now();
    this.ProgressFun?.(now);
    if (!this.counting) return;
    if (this.edTime <= now) this.finish();
    else if (now !== this.shownAt) this.showTime(now);
  }

  private showTime(now: number): void {
    this.shownAt = now;
    const seconds = this.typeT === TIME_PASSED ? now - this.time : this.edTime - now;
    this.stTmLb(this.bTmFm ? TimeSpanFormat3(seconds, this.timeFm) : seconds);
  }

  private finish(): void {
    this.counting = false;
    const whole = this.typeT === TIME_PASSED ? TimeSpanFormat3(Math.max(0, this.edTime - this.time), this.timeFm) : '';
    const text = this.endLb || whole;
    if (this.isValid) this.endFun?.();
    // The callback may have begun the next countdown.
    if (this.isShowEnd && !this.counting) this.stTmLb(text);
  }
}
