import { CmpBse } from '#m/ui/CmpBse';
import { StringFormat } from '#m/uts/placeholders';

export enum TimerState {
  Stopped = 0,
  Running = 1,
  Paused = 2,
  Hidden = 3,
}

type OnSecond = ((secondsLeft: number) => void) | null;

/** Counts whole seconds down in its node's label, and waits while the node is hidden. For server times: `TimeDw`. */
export class LabelTimer extends CmpBse {
  /** "{0}" is the seconds left. An empty text leaves the label alone. */
  runText = '{0}S';
  soptText = '{0}S';
  AllTime = 0;
  CurrTime = 0;
  onUpdate: OnSecond = null;
  onFinish: OnSecond = null;
  isRun = TimerState.Stopped;

  init(AllTime: number, onUpdate: OnSecond, onFinish: OnSecond, runText: string, soptText: string): void {
    this.AllTime = AllTime;
    this.onUpdate = onUpdate;
    this.onFinish = onFinish;
    this.runText = runText;
    this.soptText = soptText;
    this.write(soptText, AllTime);
  }

  rePlay(): void {
    if (!this.node.active) return;
    this.CurrTime = this.AllTime;
    this.run();
  }

  play(): void {
    if (this.isRun === TimerState.Stopped) this.rePlay();
    else if (this.isRun !== TimerState.Running && this.node.active) this.run();
  }

  pause(): void {
    this.unschedule(this.tick);
    if (this.isRun !== TimerState.Running) return;
    this.isRun = TimerState.Paused;
    if (this.node.$Label) this.node.$Label.string = StringFormat(this.soptText, this.CurrTime);
  }

  finish(): void {
    if (this.isRun === TimerState.Stopped) return;
    this.CurrTime = 0;
    this.tick();
  }

  override onEnable(): void {
    if (this.isRun === TimerState.Hidden) this.play();
  }

  override onDisable(): void {
    if (this.isRun !== TimerState.Running) return;
    this.pause();
    this.isRun = TimerState.Hidden;
  }

  private run(): void {
    this.unschedule(this.tick);
    this.schedule(this.tick, 1);
    this.isRun = TimerState.Running;
  }

  private tick(): void {
    if (this.CurrTime > 0) {
      this.CurrTime--;
      this.onUpdate?.(this.CurrTime);
      this.write(this.runText, this.CurrTime);
      return;
    }
    this.unschedule(this.tick);
    this.isRun = TimerState.Stopped;
    this.onFinish?.(this.CurrTime);
    this.write(this.soptText, this.CurrTime);
  }

  private write(format: string, seconds: number): void {
    if (format && this.node.$Label) this.node.$Label.string = StringFormat(format, seconds);
  }
}
