import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';

/** How far the count may be off before it takes the server's. */
const TOLERANCE = 2;

/** A mark beside a sword that counts down while an effect lasts. */
export class LaneClock extends CmpBse {
  LabelTime!: Label;
  /** Called when the count is over. */
  onOver: () => void = () => {};

  private left = 0;

  setEnd(end: number): void {
    const left = Math.max(0, end - Now());
    if (!this.node.active) {
      this.left = left;
      this.node.active = left > 0;
      this.LabelTime.string = left;
    } else if (!left || Math.abs(left - this.left) > TOLERANCE) {
      this.left = left;
    }
  }

  override uptPerS(): void {
    this.left = Math.max(0, this.left - 1);
    this.LabelTime.string = this.left;
    if (this.left) return;
    this.node.active = false;
    this.onOver();
  }
}
