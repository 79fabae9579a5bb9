import { Label, ProgressBar } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';

export enum LoadSlot {
  time,
  mergedData,
  actorIndex,
  tables,
  finalStep,
}

const TIME_SLOT_FULL_MS = 10000;
const TIME_SHARE = 0.1;
const FILE_BAR_MS = 100;

/** The two bars of the start-up loading, the files' and the whole one's, and the line that says what is being done. */
export class LoadBar extends CmpBse {
  static override readonly nodeNames = ['progressBarT/lab_progress', 'progressBarB', 'img_txt'];

  tProgress1!: Label;
  readonly loadCurrs = [0, 0, 0, 0, 0];
  readonly loadDelay = 200;
  private ticksWithoutNews = 0;
  /** The game server doesn't answer. */
  private isCutOff = false;

  override onLoad(): void {
    this.addE(EId.On_Net_Retry, () => this.showLine(true));
    this.addE(EId.On_Net_Open, () => this.showLine(false));
  }

  /** From 0 to 1. */
  get loadCurr(): number {
    const [time, ...steps] = this.loadCurrs;
    // Rounded, because the shares must add up to exactly 1.
    const sum = steps.reduce((total, share) => total + share, Math.min(time, TIME_SHARE));
    return Math.min(1, Math.round(sum * 1000) / 1000);
  }

  /** For how long nothing has moved. */
  get quietMs(): number {
    return this.ticksWithoutNews * this.loadDelay;
  }

  begin(): void {
    this.node.active = true;
    this.every(FILE_BAR_MS, () => {
      const share = Math.random();
      this.node.need('progressBarT', ProgressBar).progress = share;
      this.node.need('progressBarT/lab_progress', Label).string = `${Math.floor(share * 100)}%`;
    });
    const timer = this.every(this.loadDelay, () => {
      this.loadCurrs[LoadSlot.time] += this.loadDelay / TIME_SLOT_FULL_MS;
      this.showOverall();
      // Counted in ticks, so that the time a tab slept does not count.
      this.ticksWithoutNews++;
      if (this.loadCurr === 1) this.cancel(timer);
    });
  }

  fill(slot: LoadSlot, share: number): void {
    this.loadCurrs[slot] = share;
    this.ticksWithoutNews = 0;
    this.showOverall();
  }

  private showOverall(): void {
    const share = this.loadCurr;
    this.node.need('progressBarB', ProgressBar).progress = share;
    this.tProgress1.string = `${Math.floor(share * 100)}%`;
    if (share <= TIME_SHARE) return;
    this.node.need('img_txt', Label).string = this.isCutOff ? '网络异常，正在重试' : '读取配置文件......';
  }

  private showLine(isCutOff: boolean): void {
    this.isCutOff = isCutOff;
    this.showOverall();
  }
}
