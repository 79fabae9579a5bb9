import { CmpBse } from '#m/ui/CmpBse';
import { steadyMs } from '#m/uts/steadyClock';

/** Calls a handler when its node has been pressed for a while. */
export class BtnLongTouch extends CmpBse {
  /** The last press became a long one. A tap handler asks this to ignore the release. */
  static longTouch = false;

  /** In seconds. */
  touchInterval = 2;
  touchHoldEvent: (() => void) | null = null;
  touchFlag = false;
  touchStartTime: number | null = null;

  override onEnable(): void {
    this.node.on('touchstart', this.touchStart, this);
    this.node.on('touchend', this.touchEnd, this);
    this.node.on('touchcancel', this.touchEnd, this);
  }

  override onDisable(): void {
    this.node.targetOff(this);
    this.touchEnd();
  }

  override update(): void {
    if (this.touchFlag) this.touchHold();
  }

  touchStart(): void {
    this.touchFlag = true;
    this.touchStartTime = steadyMs();
    BtnLongTouch.longTouch = false;
  }

  touchEnd(): void {
    this.touchFlag = false;
    this.touchStartTime = null;
  }

  touchHold(): void {
    if (this.touchStartTime === null || steadyMs() - this.touchStartTime <= this.touchInterval * 1000) return;
    this.touchFlag = false;
    BtnLongTouch.longTouch = true;
    this.touchHoldEvent?.();
  }
}
