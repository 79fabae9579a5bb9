import type { ProgressBar } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';

const STEP_SECONDS = 0.2;

/** Fills while a pet is caught or picked up, or a box is opened, and then goes. */
export class CrsBox extends CmpBse {
  bar!: ProgressBar;

  /** `until` is server time. */
  run(seconds: number, until: number): void {
    let passed = Math.max(0, seconds - (until - Now()));
    this.bar.progress = passed / seconds;
    this.schedule(() => {
      passed += STEP_SECONDS;
      this.bar.progress = Math.min(1, passed / seconds);
      if (passed < seconds) return;
      this.unscheduleAllCallbacks();
      this.colse();
    }, STEP_SECONDS);
  }
}
