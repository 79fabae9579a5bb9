import { DEGREE, type Vec2, type Vec3 } from './math';

/** One parallel camera sees everything from this far above, so roofs, stairs and shadows always fit. */
const PITCH = 36 * DEGREE;
/** Picture pixels per unit of depth along the ground. */
export const DEPTH_SCALE = Math.sin(PITCH);
/** Picture pixels per unit of height. */
export const HEIGHT_SCALE = Math.cos(PITCH);

/** A place in plan pixels: where a thing would appear in the picture if it stood on ground of height 0. */
export type Point = Vec2;

export const toPicture = ([x, y, z]: Vec3): Vec2 => [x, z * DEPTH_SCALE - y * HEIGHT_SCALE];
export const fromPlan = ([x, y]: Point, height: number): Vec3 => [x, height, y / DEPTH_SCALE];

/** A grid on the ground turned by 45 degrees: its first axis runs down to the right, its second down to the left. */
export function diagonalGrid(origin: Point): (a: number, b: number) => Point {
  return (a, b) => [origin[0] + (a - b) * Math.SQRT1_2, origin[1] + (a + b) * Math.SQRT1_2 * DEPTH_SCALE];
}
