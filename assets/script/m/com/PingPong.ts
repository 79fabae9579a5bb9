import type { Vec2 } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

/** Moves its node back and forth around its place, at an even speed. */
export class PingPong extends CmpBse {
  /** From the middle to each end. */
  offsetX = 0;
  offsetY = 0;
  /** Seconds from one end to the other. */
  moveTime = 1;
  /** False: the node stands still, and later goes on from there. */
  isOpen = true;

  private origin: Vec2 = { x: 0, y: 0 };
  private totalTime = 0;

  override start(): void {
    this.origin = this.node.position;
    this.place();
  }

  override update(dt: number): void {
    if (!this.isOpen) return;
    this.totalTime += dt;
    this.place();
  }

  private place(): void {
    const ways = (this.totalTime / this.moveTime) % 2 || 0;
    const side = 1 - 2 * Math.abs(ways - 1);
    this.node.setPosition(this.origin.x + side * this.offsetX, this.origin.y + side * this.offsetY);
  }
}
