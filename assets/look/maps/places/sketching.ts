import type { Point } from '../geometry/camera';
import { times } from '../geometry/math';

/** Points from a text of pairs: "10,20 30,40". Outlines are easier to read and to edit in this form. */
export function points(text: string): Point[] {
  return text
    .trim()
    .split(/\s+/)
    .map((pair) => {
      const [x, y] = pair.split(',').map(Number);
      if (!Number.isFinite(x) || !Number.isFinite(y)) throw new Error(`"${pair}" is not a point`);
      return [x, y];
    });
}

/** From `first` on in steps, while below `end`. */
export const steps = (first: number, end: number, step: number) =>
  times(Math.ceil((end - first) / step), (i) => first + i * step);
