import type { Label } from '#engine';
import { TimeSpanFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { DAY } from '#m/uts/timeUnits';
import { ShenYM } from '../../ShenYM';
import { SeasonPopup } from './SeasonPopup';

/** Counts down to the opening of the season that is being prepared. */
export class SYS1Op extends SeasonPopup {
  LabelTime!: Label;
  private isRunning = false;

  override start(): void {
    this.isRunning = this.lettime > 0;
    this.uptPerS();
  }

  private get lettime(): number {
    return (ShenYM.I.getActInfo()?.PrepareEndTime ?? 0) - Now();
  }

  override uptPerS(): void {
    const left = Math.max(0, this.lettime);
    this.LabelTime.string = TimeSpanFormat(left, left >= DAY ? 'd天H:i:s' : 'H:i:s');
    if (this.isRunning && left === 0) this.colse();
  }
}
