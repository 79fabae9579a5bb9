import type { Label } from '#engine';
import { WinSe } from '#m/ui/WinSe';

/** A sample result dialog, which closes itself after a countdown. */
export class SampleResult extends WinSe {
  countdown!: Label;
  private secondsLeft = 60;

  override init(): void {
    this.onSetGK(12, 8);
    this.uptPerS();
  }

  override uptPerS(): void {
    this.countdown.string = `${this.secondsLeft}秒后自动领取`;
    if (this.secondsLeft-- === 0) this.colse();
  }
}
