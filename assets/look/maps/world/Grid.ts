/*
 * Turns shapes and pen strokes into layers of numbers and reads them back at arbitrary places.
 * `paint` rasterises on a canvas with one pixel per grid point, and `cover` feeds it curves
 * through `drawShape`. A layer is a flat array, row after row, so it fits only a grid with the
 * same columns and rows.
 */
import type { Point } from '../geometry/camera';
import { clamp, mix, noise, type Vec2 } from '../geometry/math';
import type { Shape } from './Plan';

/** How far the ground reaches beyond the picture: high ground shows further up than it lies, low ground further down. */
export const MARGIN = { side: 80, top: 160, bottom: 520 };

export type Pen = OffscreenCanvasRenderingContext2D;

export interface Edge {
  /** In plan pixels. */
  blur?: number;
  /** How far the edge wanders, in grid steps. */
  fray?: number;
}

/** The points at which the ground is measured. A layer holds one number for each. */
export class Grid {
  readonly step = 4;
  readonly left = -MARGIN.side;
  readonly top = -MARGIN.top;
  readonly columns: number;
  readonly rows: number;
  readonly count: number;

  constructor([width, height]: Vec2) {
    // The extra one puts a point on both ends: a width of 512 gives 672 / 4 + 1 = 169 columns,
    // from x = -80 to x = 592.
    this.columns = Math.ceil((width + 2 * MARGIN.side) / this.step) + 1;
    this.rows = Math.ceil((height + MARGIN.top + MARGIN.bottom) / this.step) + 1;
    this.count = this.columns * this.rows;
  }

  indexAt(x: number, y: number): number {
    const column = clamp(Math.round((x - this.left) / this.step), 0, this.columns - 1);
    return clamp(Math.round((y - this.top) / this.step), 0, this.rows - 1) * this.columns + column;
  }

  pointOf(index: number): Point {
    return [this.left + (index % this.columns) * this.step, this.top + Math.floor(index / this.columns) * this.step];
  }

  /** The layer's value between its points. */
  sample(layer: Float32Array, x: number, y: number): number {
    // Stopping just short of the last column and row keeps the right and lower neighbours inside
    // the layer. Places beyond the grid take roughly the value at its edge.
    const u = clamp((x - this.left) / this.step, 0, this.columns - 1.01);
    const v = clamp((y - this.top) / this.step, 0, this.rows - 1.01);
    const above = Math.floor(v) * this.columns + Math.floor(u);
    const below = above + this.columns;
    return mix(mix(layer[above], layer[above + 1], u % 1), mix(layer[below], layer[below + 1], u % 1), v % 1);
  }

  /** A layer that is 1 within the shapes and 0 outside. */
  cover(shapes: readonly Shape[], edge: Edge = {}): Float32Array {
    return this.paint((pen) => {
      for (const shape of shapes) drawShape(pen, shape);
    }, edge);
  }

  /** A layer that is 1 wherever the pen has drawn, in plan pixels. */
  paint(draw: (pen: Pen) => void, { blur = 0, fray = 0 }: Edge = {}): Float32Array {
    const { columns, rows, step } = this;
    const pen = new OffscreenCanvas(columns, rows).getContext('2d', { willReadFrequently: true })!;
    // A black ground makes the pixels opaque, so red alone tells how far white covers them. It
    // must come before the blur and the transform, which would soften and shift it.
    pen.fillRect(0, 0, columns, rows);
    if (blur) pen.filter = `blur(${blur / step}px)`;
    pen.setTransform(1 / step, 0, 0, 1 / step, -this.left / step, -this.top / step);
    pen.fillStyle = pen.strokeStyle = '#fff';
    pen.lineJoin = 'round';
    draw(pen);
    const pixels = pen.getImageData(0, 0, columns, rows).data;
    // Fray moves the place a value is read from, not the shape itself: edges become ragged, while
    // deep inside or far outside the value read is the same.
    return new Float32Array(this.count).map((_, index) => pixels[(fray ? this.frayed(index, fray) : index) * 4] / 255);
  }

  private frayed(index: number, fray: number): number {
    const i = index % this.columns;
    const j = Math.floor(index / this.columns);
    const across = (noise(i / 16, j / 12, 5) - 0.5) * fray + (noise(i / 6, j / 5, 6) - 0.5) * fray * 0.4;
    const down = (noise(i / 16, j / 12, 7) - 0.5) * fray * 0.7;
    return (
      clamp(Math.round(j + down), 0, this.rows - 1) * this.columns + clamp(Math.round(i + across), 0, this.columns - 1)
    );
  }
}

function drawShape(pen: Pen, shape: Shape): void {
  const closed = 'outline' in shape;
  const points = closed ? shape.outline : shape.line;
  // A closed outline wraps round, so -1 is its last point; a line repeats its end points in place
  // of the neighbours they lack.
  const at = (i: number) => points[closed ? (i + points.length) % points.length : clamp(i, 0, points.length - 1)];
  pen.beginPath();
  pen.moveTo(...points[0]);
  for (let i = 0; i < points.length - (closed ? 0 : 1); i++) {
    const [before, from, to, after] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    // A sixth of the stretch between the neighbours makes the curve run smoothly through its
    // points: with `before` [0, 0], `from` [60, 0] and `to` [120, 60], `leave` is [80, 10].
    const leave: Point = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
    const arrive: Point = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
    if (shape.straight) pen.lineTo(...to);
    else pen.bezierCurveTo(...leave, ...arrive, ...to);
  }
  if (closed) {
    pen.fill();
  } else {
    pen.lineWidth = shape.width;
    pen.lineCap = shape.straight ? 'butt' : 'round';
    pen.stroke();
  }
}
