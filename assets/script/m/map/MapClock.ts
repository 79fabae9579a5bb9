import { lerp, type Node } from '#engine';

/** Where a node stood before the last tick, where that tick left it, and where it is shown. */
interface Glide {
  fromX: number;
  fromY: number;
  toX: number;
  toY: number;
  shownX: number;
  shownY: number;
}

/** Farther in one tick than anything walks: the node was put there. */
const LEAP = 24;
/** Sums of frame times fall a hair short of round numbers. */
const TOLERANCE_MS = 1e-6;

/**
 * Runs the map's ticks of fixed length from frames of any length.
 *
 * A frame holds now one tick and now two, which would show as a stutter. So between frames every moving node stands
 * part of the way through its last step, and is put back for the ticks. Whoever else moves a node is obeyed.
 */
export class MapClock {
  /** The time of all ticks so far, in milliseconds. */
  now = 0;
  private sinceTick = 0;
  private readonly glides = new WeakMap<Node, Glide>();

  constructor(
    private readonly periodMs: number,
    private readonly tick: () => void,
    private readonly forEachMover: (visit: (node: Node) => void) => void,
  ) {}

  advance(seconds: number): void {
    this.sinceTick += seconds * 1000;
    while (this.sinceTick >= this.periodMs - TOLERANCE_MS) {
      this.sinceTick -= this.periodMs;
      this.now += this.periodMs;
      this.forEachMover(this.beforeTick);
      this.tick();
    }
    this.forEachMover(this.show);
  }

  private readonly beforeTick = (node: Node): void => {
    const glide = this.glides.get(node);
    if (!glide) {
      const { x, y } = node;
      this.glides.set(node, { fromX: x, fromY: y, toX: x, toY: y, shownX: Number.NaN, shownY: Number.NaN });
      return;
    }
    if (isAsShown(node, glide)) node.setPosition(glide.toX, glide.toY);
    glide.fromX = node.x;
    glide.fromY = node.y;
    glide.shownX = Number.NaN;
  };

  private readonly show = (node: Node): void => {
    const glide = this.glides.get(node);
    if (!glide) return;
    if (!isAsShown(node, glide)) {
      const { x, y } = node;
      const stepped = Number.isNaN(glide.shownX) && Math.abs(x - glide.fromX) + Math.abs(y - glide.fromY) < LEAP;
      if (!stepped) {
        glide.fromX = x;
        glide.fromY = y;
      }
      glide.toX = x;
      glide.toY = y;
    }
    const share = Math.max(0, this.sinceTick / this.periodMs);
    glide.shownX = lerp(glide.fromX, glide.toX, share);
    glide.shownY = lerp(glide.fromY, glide.toY, share);
    node.setPosition(glide.shownX, glide.shownY);
  };
}

const isAsShown = (node: Node, glide: Glide) => node.x === glide.shownX && node.y === glide.shownY;
