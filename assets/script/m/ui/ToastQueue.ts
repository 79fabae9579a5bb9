import { FrameConfig } from '#m/cfg/ComCfg';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';

const MOST_WAITING = 21;

/** Texts that wait their turn: one starts with each tick, and a burst keeps only its newest. */
export abstract class ToastQueue<Entry> {
  static readonly defaultColor = '#fef4df';

  /** Does nothing: toasts go on during a fight. */
  static MsgStop(): void {}

  static MsgStart(): void {}

  /** Oldest first. */
  readonly msgList: Entry[] = [];
  /** While set, no toast starts. */
  stop = false;
  private timer: TimerHandle | undefined;

  protected abstract startNext(): void;

  onDrop(): void {
    this.rest();
  }

  protected cacheFlyInfo(entry: Entry): void {
    if (this.msgList.length >= MOST_WAITING) this.msgList.shift();
    this.msgList.push(entry);
    this.timer ??= TaskQueue.I.setInterval(() => this.doit(), FrameConfig.FrameRateTime);
  }

  private doit(): void {
    if (this.msgList.length === 0) this.rest();
    else if (!this.stop) this.startNext();
  }

  /** An empty queue does not wake the page thirty times a second. */
  private rest(): void {
    TaskQueue.I.clearInterval(this.timer);
    this.timer = undefined;
  }
}
