import { smoothstep } from './colour';

/** Numbers from 0 to 1, the same for the same seed. */
export function randomFrom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let bits = Math.imul(state ^ (state >>> 15), 1 | state);
    bits = (bits + Math.imul(bits ^ (bits >>> 7), 61 | bits)) ^ bits;
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  };
}

function hash(x: number, y: number, seed: number): number {
  let bits = Math.imul(x, 1597334677) ^ Math.imul(y, -482955285) ^ Math.imul(seed + 11, 668265263);
  bits = Math.imul(bits ^ (bits >>> 15), -2048144777);
  return ((bits ^ (bits >>> 13)) >>> 8) / 2 ** 24;
}

/** Smooth noise over the unit square, of so many cells across and down, that repeats without a seam. */
export function tilingNoise(u: number, v: number, across: number, down: number, seed: number): number {
  const [column, row] = [Math.floor(u * across), Math.floor(v * down)];
  const [x, y] = [smoothstep(0, 1, u * across - column), smoothstep(0, 1, v * down - row)];
  const corner = (right: number, lower: number) => hash((column + right) % across, (row + lower) % down, seed);
  return (corner(0, 0) * (1 - x) + corner(1, 0) * x) * (1 - y) + (corner(0, 1) * (1 - x) + corner(1, 1) * x) * y;
}
