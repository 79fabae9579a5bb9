import type { Vec2 } from '#engine';

const STRIDE = 3;
const STRIDES_AT_AN_EDGE = 2;

/** Where hosting looks while it knows of no event: to and fro across the grid, two strides down at each side. */
export class Sweep {
  private direction = 1;
  private yTimes = 0;

  constructor(
    public recordPos: Vec2,
    private readonly size: Vec2,
  ) {}

  next(): Vec2 {
    let { x, y } = this.recordPos;
    if (x === (this.direction > 0 ? this.size.x : 1)) {
      y = Math.min(y + STRIDE, this.size.y);
      this.yTimes = (this.yTimes + 1) % STRIDES_AT_AN_EDGE;
      if (this.yTimes === 0) this.direction *= -1;
    } else {
      x = Math.max(1, Math.min(x + STRIDE * this.direction, this.size.x));
    }
    const isThrough = x === this.size.x && y === this.size.y;
    this.recordPos = isThrough ? { x: 1, y: 1 } : { x, y };
    if (isThrough) {
      this.direction = 1;
      this.yTimes = 0;
    }
    return { x, y };
  }
}
