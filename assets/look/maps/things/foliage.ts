import { DEPTH_SCALE, HEIGHT_SCALE } from '../geometry/camera';
import { blend, type Colour } from '../geometry/colour';
import type { Mesh } from '../geometry/Mesh';
import { clamp, cross, jitter, type Random, TAU, unit, type Vec2, type Vec3, vec3 } from '../geometry/math';

export type Shades = readonly [dark: string, middle: string, light: string];

/** The triangle out of which the shader cuts a leaf. */
export const LEAF_OUTLINE: readonly Vec2[] = [
  [0, 1.9],
  [-1.75, -1],
  [1.75, -1],
];

export interface Leaf {
  at: Vec3;
  /** It is lit as if it looked this way. */
  normal: Vec3;
  size: number;
  colour: Colour;
  /** How far it turns to the viewer. */
  facing?: number;
  slimness?: number;
}

export function leaf(mesh: Mesh, random: Random, { at, normal, size, colour, facing = 0.5, slimness = 1 }: Leaf): void {
  const spin = random() * TAU;
  const plane = unit([
    normal[0] + jitter(random, 1.2),
    normal[1] * 0.8 + jitter(random, 1) + 0.2,
    normal[2] + facing * 1.4,
  ]);
  const across = unit([plane[1] * Math.cos(spin) + 0.01, Math.sin(spin) - plane[0] * 0.3, -plane[0] * Math.cos(spin)]);
  const along = cross(plane, across);
  const corners = LEAF_OUTLINE.map((uv) => ({
    at: vec3((k) => at[k] + (across[k] * uv[0] * 0.62 + along[k] * uv[1] * slimness) * size),
    normal,
    uv,
  }));
  mesh.face(corners, colour, 'leaf');
}

/** One ball of a crown. */
export interface Clump {
  at: Vec3;
  radius: number;
  /** Its height as a share of its width. */
  squat: number;
}

export interface Leaves {
  shades: Shades;
  count: number;
  size: number;
  slimness?: number;
}

/** Leaves on balls. Their light comes from the ball, so that the crown reads as a few large shapes. */
export function crown(mesh: Mesh, random: Random, clumps: readonly Clump[], leaves: Leaves): void {
  const [dark, middle, light] = leaves.shades;
  const total = (measure: (clump: Clump) => number) => clumps.reduce((sum, clump) => sum + measure(clump), 0);
  const area = total(({ radius }) => radius * radius);
  const centre = vec3((k) => total(({ at }) => at[k]) / clumps.length);
  const bottom = Math.min(...clumps.map(({ at }) => at[1])) - 30;
  const top = Math.max(...clumps.map(({ at }) => at[1])) + 30;

  for (const { at, radius, squat } of clumps) {
    const core = radius * 0.74;
    mesh.ball(at, [core, core * squat, core], 8, blend(dark, middle, 0.25));
    for (let i = 0; i < (leaves.count * radius * radius) / area; i++) {
      const out = visibleDirection(random);
      const reach = radius * (0.78 + random() * 0.3);
      const y = at[1] + out[1] * reach * squat;
      const lit = clamp(
        0.3 + out[1] * 0.42 - out[0] * 0.12 + ((y - bottom) / (top - bottom)) * 0.3 + jitter(random, 0.34),
      );
      leaf(mesh, random, {
        at: [at[0] + out[0] * reach, y, at[2] + out[2] * reach],
        normal: unit([out[0] + (at[0] - centre[0]) / 90, out[1] * 1.1 + 0.25, out[2] + (at[2] - centre[2]) / 90]),
        size: leaves.size * (0.8 + random() * 0.5),
        colour: lit < 0.5 ? blend(dark, middle, lit * 2) : blend(middle, light, lit * 2 - 1),
        slimness: leaves.slimness,
      });
    }
  }
}

/** The back of a crown is never seen, so it gets no leaves; that is why plants may only be turned a little. */
function visibleDirection(random: Random): Vec3 {
  for (;;) {
    const out = unit([random() * 2 - 1, random() * 1.75 - 0.7, random() * 2 - 0.85]);
    if (out[1] * DEPTH_SCALE + out[2] * HEIGHT_SCALE >= -0.38) return out;
  }
}
