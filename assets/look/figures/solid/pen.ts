/** Flat painting: faces, embroidery and effects. Outlines are SVG path texts, best written with `path`. */
import { Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import { type Colour, css } from './colour';
import { TAU } from './scalar';

export type Pen = SKRSContext2D;
export type Point = readonly [x: number, y: number];
export type Style = Pen['fillStyle'];
export type Stop = readonly [at: number, colour: Colour, alpha?: number];

/** path`M 0 0 L ${x} ${y}`: numbers are written without exponents, points as two numbers. */
export function path(texts: TemplateStringsArray, ...values: (number | Point)[]): string {
  // A point [1, 2] becomes "1.000 2.000", and a tiny 1e-7 becomes "0.000".
  const written = values.map((value) =>
    [value]
      .flat()
      .map((n) => n.toFixed(3))
      .join(' '),
  );
  return String.raw(texts, ...written);
}

export const polyline = (points: readonly Point[]): string => `M ${points.map((point) => path`${point}`).join(' L ')}`;

export function oval(x: number, y: number, rx: number, ry = rx): string {
  // Two half arcs, because an SVG arc that ends where it starts draws nothing.
  return path`M ${x - rx} ${y} A ${rx} ${ry} 0 1 0 ${x + rx} ${y} A ${rx} ${ry} 0 1 0 ${x - rx} ${y} Z`;
}

export const polar = (angle: number, radius: number): Point => [Math.cos(angle) * radius, Math.sin(angle) * radius];

export function fill(pen: Pen, outline: string, style: Style): void {
  pen.fillStyle = style;
  pen.fill(new Path2D(outline));
}

export function stroke(pen: Pen, outline: string, style: Style, width: number): void {
  // A canvas ignores a line width of 0 or less and would stroke with the width set before.
  if (width <= 0) return;
  pen.strokeStyle = style;
  pen.lineWidth = width;
  pen.stroke(new Path2D(outline));
}

export function inside(pen: Pen, outline: string, draw: () => void): void {
  pen.save();
  // A clip can only be narrowed, so the save and restore around it are what give the pen its full
  // area back. They also undo any style that `draw` sets.
  pen.clip(new Path2D(outline));
  draw();
  pen.restore();
}

export interface Shift {
  x?: number;
  y?: number;
  angle?: number;
  scale?: number | Point;
}

/** Draws scaled, then turned, then moved. */
export function shifted(pen: Pen, { x = 0, y = 0, angle = 0, scale = 1 }: Shift, draw: () => void): void {
  const [scaleX, scaleY] = typeof scale === 'number' ? [scale, scale] : scale;
  // Nothing could be seen at a scale of 0, so `draw` is not even called.
  if (scaleX === 0 || scaleY === 0) return;
  pen.save();
  // Canvas transforms act on a point in reverse order of the calls, so the move comes first here
  // to be applied last.
  pen.translate(x, y);
  pen.rotate(angle);
  pen.scale(scaleX, scaleY);
  draw();
  pen.restore();
}

/** Draws mirrored, then as it is. */
export function onBothSides(pen: Pen, draw: (side: number) => void): void {
  // `draw` gets the sign of x, -1 in the mirrored pass, so that it can treat the sides
  // differently.
  for (const side of [-1, 1]) shifted(pen, { scale: [side, 1] }, () => draw(side));
}

/** Draws `count` times, evenly turned about the origin. */
export function allRound(pen: Pen, count: number, start: number, draw: (index: number) => void): void {
  // With a count of 4 and a start of 0 the angles are 0, 90, 180 and 270 degrees, given in
  // radians.
  for (let i = 0; i < count; i++) shifted(pen, { angle: start + (i * TAU) / count }, () => draw(i));
}

export function withStops(gradient: ReturnType<Pen['createLinearGradient']>, stops: readonly Stop[]): Style {
  for (const [at, colour, alpha] of stops) gradient.addColorStop(at, css(colour, alpha));
  return gradient;
}

/**
 * Stop 0 lies at y = `from` and stop 1 at y = `to`; x has no influence.
 */
export const vertical = (pen: Pen, from: number, to: number, ...stops: Stop[]): Style =>
  withStops(pen.createLinearGradient(0, from, 0, to), stops);

export const radial = (pen: Pen, x: number, y: number, radius: number, ...stops: Stop[]): Style =>
  withStops(pen.createRadialGradient(x, y, 0, x, y, radius), stops);
