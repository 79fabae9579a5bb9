import type { Node } from '#engine';
import { steadyMs } from '#m/uts/steadyClock';
import { CmpBse } from './CmpBse';
import type { ToastPool } from './ToastPool';

/** Where a toast waits for its first frame. */
const OFF_SCREEN_Y = -5000;

/** A toast on the screen: it rises, stays a while and goes back to its pool. Times are device milliseconds. */
export abstract class RisingText extends CmpBse {
  static override readonly nodeNames = ['rt_info'];

  /** How far it rises. */
  aimY = 0;
  endtime = 0;
  abstract readonly upTime: number;
  abstract readonly disappearTime: number;
  abstract readonly startY: number;

  protected abstract get pool(): ToastPool;

  /** How far below its place it starts. */
  protected get way(): number {
    return this.aimY;
  }

  override update(): void {
    const remaining = this.endtime - steadyMs();
    // More than a whole life left means that the device clock was set back.
    if (remaining < 0 || remaining > this.upTime + this.disappearTime) {
      this.retire();
      return;
    }
    const stillToRise = Math.max(0, remaining - this.disappearTime) / this.upTime;
    this.node.y = this.startY + this.aimY - this.way * stillToRise;
  }

  private retire(): void {
    this.node.active = false;
    this.pool.put(this.node);
  }

  /** A pooled toast must not show its last text while the next one waits to be drawn. */
  override onDisable(): void {
    this.node.find('rt_info/labelLayout')?.destroy();
  }

  protected launch(parent: Node, aimY: number): void {
    this.aimY = aimY;
    this.endtime = steadyMs() + this.upTime + this.disappearTime;
    this.node.setPosition(0, OFF_SCREEN_Y);
    this.node.opacity = 255;
    this.node.parent = parent;
    this.node.active = true;
  }
}
