import { AutoResolution } from '#m/com/AutoResolution';
import { Game } from '#m/sdk/Game';
import { ScreenFit } from './ScreenFit';

const LEFT = [1, 4, 7];
const RIGHT = [3, 6, 9];
const BOTTOM = [1, 2, 3];
const TOP = [7, 8, 9];

/** Moves its node with an edge or a corner of the screen. */
export class autoWiget extends ScreenFit {
  static override readonly settings: readonly string[] = ['keepEdge', 'notch', 'bottom'];

  /** Keeps the distance to the edge; otherwise the node moves in proportion. */
  keepEdge = true;
  /** Stays clear of the phone's notch, and of its bottom bar. */
  notch = false;
  bottom = false;
  /** The position as first seen. */
  RX?: number;
  RY?: number;

  setPosition(): void {
    const { node } = this;
    this.RX ??= node.x;
    this.RY ??= node.y;
    const across = this.side(LEFT, RIGHT);
    const up = this.side(BOTTOM, TOP);
    if (across) node.x = this.follow(this.RX, across, AutoResolution.rootWidth, this.designX);
    // In the middle row the notch, too, counts from the first position: else every resize would take it off again.
    if (!up && !this.notch) return;
    const y = up ? this.follow(this.RY, up, AutoResolution.rootHeight, this.designY) : this.RY;
    node.y = y + (this.bottom && up < 0 ? Game.I.bottomHight : 0) - (this.notch ? Game.I.notchHight : 0);
  }

  private side(low: number[], high: number[]): number {
    return low.includes(this.align) ? -1 : high.includes(this.align) ? 1 : 0;
  }

  private follow(first: number, side: number, length: number, designLength: number): number {
    return this.keepEdge ? first + (side * (length - designLength)) / 2 : (first * length) / designLength;
  }
}
