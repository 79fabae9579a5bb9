/**
 * Holds the arithmetic that the geometry rests on: read-only vectors, whose operations return new
 * ones, and two kinds of chance. A generator from `seededRandom` moves on with each call, so the
 * order of calls is part of the result. `noise` keeps no state and gives the same value for the
 * same place and seed.
 */
export type Vec2 = readonly [number, number];
/** x to the right, y up, z towards the viewer. */
export type Vec3 = readonly [number, number, number];
/** Gives numbers from 0 up to 1. */
export type Random = () => number;

export const TAU = Math.PI * 2;
export const DEGREE = Math.PI / 180;
export const UP: Vec3 = [0, 1, 0];
export const BOTH_SIDES = [-1, 1] as const;

export const mix = (a: number, b: number, t: number) => a + (b - a) * t;
export const clamp = (value: number, least = 0, most = 1) => Math.min(most, Math.max(least, value));
export const times = <T>(count: number, make: (index: number) => T) => Array.from({ length: count }, (_, i) => make(i));

export const vec3 = (component: (axis: number) => number): Vec3 => [component(0), component(1), component(2)];
export const add = (a: Vec3, b: Vec3): Vec3 => [a[0] + b[0], a[1] + b[1], a[2] + b[2]];
export const subtract = (a: Vec3, b: Vec3): Vec3 => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
export const scaled = (a: Vec3, factor: number): Vec3 => [a[0] * factor, a[1] * factor, a[2] * factor];
export const dot = (a: Vec3, b: Vec3) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const cross = (a: Vec3, b: Vec3): Vec3 => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];

export function unit(a: Vec3): Vec3 {
  // A vector without length is divided by 1 and stays zero, where a division by 0 would give NaN.
  const length = Math.hypot(a[0], a[1], a[2]) || 1;
  return [a[0] / length, a[1] / length, a[2] / length];
}

/** A point on a level circle round the upright axis. */
export const around = (angle: number, radius: number, y = 0): Vec3 => [
  Math.cos(angle) * radius,
  y,
  Math.sin(angle) * radius,
];

export function seededRandom(seed: number): Random {
  // A state of 0, as seed 0 gives, is replaced by 1.
  let state = (seed * 2654435761) >>> 0 || 1;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** A chance offset within a span of this width round zero. */
export const jitter = (random: Random, width: number) => (random() - 0.5) * width;
/**
 * The chance number stays below 1, so the index never reaches the length; an empty list gives
 * undefined.
 */
export const pick = <T>(random: Random, choices: readonly T[]) => choices[Math.floor(random() * choices.length)];

function hash(x: number, y: number, seed: number): number {
  let n = Math.imul(x, 374761393) + Math.imul(y, 668265263) + Math.imul(seed, 974711);
  n = Math.imul(n ^ (n >>> 13), 1274126177);
  return ((n ^ (n >>> 16)) >>> 0) / 2 ** 32;
}

/** Smooth noise from 0 to 1 with one hill or hollow per unit. */
export function noise(x: number, y: number, seed: number): number {
  // The four corners of the unit square round the point get fixed chance values. On a whole x and
  // y both weights are 0 and the corner's own value comes out, and neighbouring squares share
  // their corners, so no seam shows between them.
  const i = Math.floor(x);
  const j = Math.floor(y);
  const u = ease(x - i);
  const v = ease(y - j);
  return mix(mix(hash(i, j, seed), hash(i + 1, j, seed), u), mix(hash(i, j + 1, seed), hash(i + 1, j + 1, seed), u), v);
}

/**
 * Flat at 0 and at 1, so that the slope does not jump from square to square; 0.25 becomes 0.15625.
 */
const ease = (t: number) => t * t * (3 - 2 * t);
