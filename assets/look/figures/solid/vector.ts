/** Figure space: x to the figure's left, y up, z forward; the origin is the ground point between the feet. */
import { clamp, DEGREE, lerp } from './scalar';

export type Vec = readonly [x: number, y: number, z: number];
/** Three rows of three. */
export type Rotation = readonly number[];
/** A line through space, for t from 0 to 1. */
export type Path = (t: number) => Vec;

export const ZERO: Vec = [0, 0, 0];
export const UP: Vec = [0, 1, 0];
export const DOWN: Vec = [0, -1, 0];
export const FORWARD: Vec = [0, 0, 1];
export const UNTURNED: Rotation = [1, 0, 0, 0, 1, 0, 0, 0, 1];

/** The figure's right, then its left, as signs of x. */
export const SIDES = [-1, 1] as const;
export type Side = (typeof SIDES)[number];

export const add = (a: Vec, b: Vec): Vec => [a[0] + b[0], a[1] + b[1], a[2] + b[2]];
export const sub = (a: Vec, b: Vec): Vec => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
export const mul = (a: Vec, k: number): Vec => [a[0] * k, a[1] * k, a[2] * k];
export const dot = (a: Vec, b: Vec): number => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const length = (a: Vec): number => Math.sqrt(dot(a, a));
export const unit = (a: Vec): Vec => mul(a, 1 / (length(a) || 1));
export const mix = (a: Vec, b: Vec, t: number): Vec => [lerp(a[0], b[0], t), lerp(a[1], b[1], t), lerp(a[2], b[2], t)];

export function cross(a: Vec, b: Vec): Vec {
  return [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]];
}

/** The point `distance` times `direction` away from `from`. */
export function step(from: Vec, direction: Vec, distance: number): Vec {
  return [from[0] + direction[0] * distance, from[1] + direction[1] * distance, from[2] + direction[2] * distance];
}

/** What remains of `a` at right angles to the unit vector `axis`. */
export const across = (a: Vec, axis: Vec): Vec => step(a, axis, -dot(a, axis));

/** Tilts about z, then leans about x, then turns about y; in radians. */
export function rotation(lean = 0, turn = 0, tilt = 0): Rotation {
  const [cx, sx] = [Math.cos(lean), Math.sin(lean)];
  const [cy, sy] = [Math.cos(turn), Math.sin(turn)];
  const [cz, sz] = [Math.cos(tilt), Math.sin(tilt)];
  return fromAxes(
    [cy * cz + sy * sx * sz, cx * sz, -sy * cz + cy * sx * sz],
    [-cy * sz + sy * sx * cz, cx * cz, sy * sz + cy * sx * cz],
    [sy * cx, -sx, cy * cx],
  );
}

export const rotationInDegrees = ([lean, turn, tilt]: Vec): Rotation =>
  rotation(lean * DEGREE, turn * DEGREE, tilt * DEGREE);

export const fromAxes = (x: Vec, y: Vec, z: Vec): Rotation => [x[0], y[0], z[0], x[1], y[1], z[1], x[2], y[2], z[2]];
export const inverse = (r: Rotation): Rotation => [r[0], r[3], r[6], r[1], r[4], r[7], r[2], r[5], r[8]];

export function rotate(r: Rotation, v: Vec): Vec {
  return [
    r[0] * v[0] + r[1] * v[1] + r[2] * v[2],
    r[3] * v[0] + r[4] * v[1] + r[5] * v[2],
    r[6] * v[0] + r[7] * v[1] + r[8] * v[2],
  ];
}

/** First `inner`, then `outer`. */
export function compose(outer: Rotation, inner: Rotation): Rotation {
  const axis = (i: number) => rotate(outer, [inner[i], inner[i + 3], inner[i + 6]]);
  return fromAxes(axis(0), axis(1), axis(2));
}

/** Where a rigid thing is: scaled, then turned, then moved. */
export interface Placement {
  at?: Vec;
  turn?: Rotation;
  scale?: number;
}

export function place(point: Vec, { at = ZERO, turn = UNTURNED, scale = 1 }: Placement): Vec {
  return step(at, rotate(turn, point), scale);
}

/** Turns about `pivot`, which then comes to lie at `to`. */
export const turnedAbout = (pivot: Vec, turn: Rotation, to = pivot): Placement => ({
  turn,
  at: sub(to, rotate(turn, pivot)),
});

export const line =
  (from: Vec, to: Vec): Path =>
  (t) =>
    mix(from, to, t);

/** A smooth path through the points. */
export function spline(points: readonly Vec[]): Path {
  const spans = points.length - 1;
  return (t) => {
    const i = Math.min(spans - 1, Math.floor(clamp(t) * spans));
    const f = clamp(t) * spans - i;
    const b = points[i];
    const c = points[i + 1];
    const a = i > 0 ? points[i - 1] : mix(c, b, 2);
    const d = points[i + 2] ?? mix(b, c, 2);
    const axis = (k: number) => {
      const square = 2 * a[k] - 5 * b[k] + 4 * c[k] - d[k];
      const cube = 3 * b[k] - a[k] - 3 * c[k] + d[k];
      return b[k] + 0.5 * f * (c[k] - a[k] + f * (square + f * cube));
    };
    return [axis(0), axis(1), axis(2)];
  };
}

export function tangent(path: Path, t: number, reach = 0.02): Vec {
  return unit(sub(path(Math.min(1, t + reach)), path(Math.max(0, t - reach))));
}

/** Points of a chain of `links` equal links whose direction is pulled by `bend` at every link (counted from 1). */
export function chain(root: Vec, start: Vec, total: number, links: number, bend: (link: number) => Vec): Vec[] {
  const points = [root];
  let direction = unit(start);
  for (let link = 1; link <= links; link++) {
    direction = unit(add(direction, bend(link)));
    points.push(step(points[link - 1], direction, total / links));
  }
  return points;
}

/** The middle joint and the end of a two-bone limb that reaches for `target` and bends towards `hint`. */
export function reach(root: Vec, target: Vec, upper: number, lower: number, hint: Vec): [joint: Vec, end: Vec] {
  const direction = unit(sub(target, root));
  const distance = clamp(length(sub(target, root)), 2, (upper + lower) * 0.995);
  const along = (upper * upper - lower * lower + distance * distance) / (2 * distance);
  const aside = Math.sqrt(Math.max(0, upper * upper - along * along));
  return [step(step(root, direction, along), unit(across(hint, direction)), aside), step(root, direction, distance)];
}
