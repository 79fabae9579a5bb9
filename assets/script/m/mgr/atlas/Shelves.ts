import type { Size, Vec2 } from '#engine';

/** Finds places for rectangles in a texture, row by row. */
export class Shelves {
  x = 0;
  y = 0;
  /** Where the next row begins. */
  nexty = 0;

  constructor(
    readonly width: number,
    readonly height: number,
    private readonly space: number,
  ) {}

  /** A refusal changes nothing: a smaller rectangle may still fit. */
  place({ width, height }: Size): Vec2 | null {
    const { space } = this;
    const at = this.x + width + space > this.width ? { x: space, y: this.nexty } : { x: this.x, y: this.y };
    if (at.x + width > this.width || at.y + height + space > this.height) return null;
    this.x = at.x + width + space;
    this.y = at.y;
    this.nexty = Math.max(this.nexty, at.y + height + space);
    return at;
  }

  reset(): void {
    this.x = this.y = this.nexty = 0;
  }
}
