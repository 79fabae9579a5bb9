/** Numbers: easing, repeatable noise and curves through a few points. */

export const TAU = Math.PI * 2;
export const DEGREE = Math.PI / 180;

export const clamp = (x: number, low = 0, high = 1): number => Math.max(low, Math.min(x, high));
export const lerp = (a: number, b: number, t: number): number => a + (b - a) * t;
export const fraction = (x: number): number => x - Math.floor(x);
export const signedPower = (x: number, power: number): number => Math.sign(x) * Math.abs(x) ** power;

/** 1 at whole numbers, 0 halfway between them. */
export const zigzag = (x: number): number => Math.abs(fraction(x) * 2 - 1);

/** Eases from 0 at `from` to 1 at `to`; `to` may be the smaller one. */
export function ease(from: number, to: number, x: number): number {
  const t = clamp((x - from) / (to - from));
  return t * t * (3 - 2 * t);
}

/** Looks random in 0..1, but is the same at every bake. */
export const hash = (n: number): number => fraction(Math.sin(n * 127.1 + 311.7) * 43758.5453);

export function noise(x: number): number {
  const cell = Math.floor(x);
  return lerp(hash(cell), hash(cell + 1), ease(0, 1, x - cell));
}

export function noise2(x: number, y: number): number {
  const column = Math.floor(x);
  const row = Math.floor(y);
  const across = ease(0, 1, x - column);
  const along = (r: number) => lerp(hash(column * 1.37 + r * 57.31), hash((column + 1) * 1.37 + r * 57.31), across);
  return lerp(along(row), along(row + 1), ease(0, 1, y - row));
}

export type Curve = (x: number) => number;

/** A smooth function through the points (xs[i], ys[i]), level beyond the first and the last. */
export function curve(xs: readonly number[], ys: readonly number[]): Curve {
  const last = xs.length - 1;
  const slopes = xs.map((_, i) => {
    const before = Math.max(0, i - 1);
    const after = Math.min(last, i + 1);
    return (ys[after] - ys[before]) / (xs[after] - xs[before]);
  });
  return (x) => {
    if (x <= xs[0]) return ys[0];
    if (x >= xs[last]) return ys[last];
    let i = 0;
    while (x > xs[i + 1]) i++;
    const width = xs[i + 1] - xs[i];
    const t = (x - xs[i]) / width;
    const bend = t * (1 - t) * ((1 - t) * slopes[i] - t * slopes[i + 1]) * width;
    return lerp(ys[i], ys[i + 1], t * t * (3 - 2 * t)) + bend;
  };
}

export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => make(index));

/** Remembers the result for each distinct argument list; arguments must be plain data. */
export function remembered<Args extends unknown[], T>(make: (...args: Args) => T): (...args: Args) => T {
  const known = new Map<string, T>();
  return (...args) => {
    const key = JSON.stringify(args);
    if (!known.has(key)) known.set(key, make(...args));
    return known.get(key)!;
  };
}
