/** Shapes of hair, also good for manes, plumes and gold leaves. Each lock is a leaf that closes to its own point. */
import { blend, type Colour, shadeOf } from '../solid/colour';
import { type Material, material, type Paint } from '../solid/material';
import { grid, type Mesh, merged, tube } from '../solid/mesh';
import { clamp, ease, hash, lerp, TAU, times } from '../solid/scalar';
import { cross, dot, mix, spline, step, sub, tangent, unit, type Vec } from '../solid/vector';
import { SKULL_TOP, skull } from './head';

export interface HairColours {
  colour: Colour;
  tip?: Colour;
  /** Pale hair needs these two; for dark hair they follow from the colour. */
  shade?: Colour;
  shine?: Colour;
}

export function hairMaterial({ colour, tip, shade, shine }: HairColours): Material {
  const dark = shadeOf(colour, 1.1);
  const tipColour = tip ?? blend(colour, dark, 0.35);
  const paint: Paint = (dab, strand, along) => {
    dab.mix(tipColour, ease(0.55, 1, along) * 0.8);
    dab.multiply(1 - 0.13 * ease(0.24, 0.9, Math.sin(strand * 62 + Math.sin(strand * 17) * 2)));
  };
  return material(colour, {
    shade: shade ?? dark,
    threshold: 0.1,
    softness: 0.05,
    shadowed: 0.22,
    occluded: 0.6,
    rim: 0.32,
    jump: 1.1,
    drift: 0.3,
    bounce: 0.45,
    line: 0.9,
    twoSided: true,
    sheen: shine ? 0.5 : 0.8,
    sheenColour: shine ?? blend(colour, [0.8, 0.84, 1], 0.45),
    paint,
  });
}

/** One pointed leaf along the points, its flat side to `centre`. */
export function leaf(points: readonly Vec[], halfWidth: number, centre: Vec, thickness = 0.4): Mesh {
  const middle = spline(points);
  const radius = (t: number) => {
    const r = Math.max(0.02, halfWidth * (1 - t) ** 0.55 * (0.62 + 0.38 * ease(0, 0.22, t)));
    return [r, r * thickness] as const;
  };
  return tube(middle, radius, { along: 10, up: (t) => unit(sub(middle(t), centre)) });
}

/** Covers the skull down to a line, given by the angle from the face (0 to π). */
export function cap(hairline: (angle: number) => number, lift: number): Mesh {
  const surface = (u: number, v: number) => {
    const height = lerp(hairline(Math.min(u, 1 - u) * TAU), SKULL_TOP, Math.sin((v * Math.PI) / 2));
    return [...skull(u * TAU, height, lift * ease(0, 0.12, v + 0.03)), u * 3, 0.2, 0];
  };
  return grid(56, 18, surface, { closed: true });
}

/** The angles between which a lock of the fringe grows near the crown, and where on the skull it ends. */
export type FringeLock = readonly [from: number, to: number, tipAngle: number, tipHeight: number];

export function fringeLock([from, to, tipAngle, tipHeight]: FringeLock, lift: number): Mesh {
  const middle = (from + to) / 2;
  const halfWidth = (to - from) * 0.56;
  const surface = (u: number, v: number) => {
    const x = u * 2 - 1;
    const angle = lerp(middle, tipAngle, v ** 1.25) + x * halfWidth * (1 - v ** 2.3) ** 0.85 * lerp(1, 0.82, v);
    const fullness = (1 - x * x) * 1.15 * ease(0, 0.25, v) + 0.9 * Math.sin(v * Math.PI) - Math.max(0, v - 0.85) * 4;
    const point = skull(angle, lerp(17.6, tipHeight, v), (lift + fullness) * ease(-0.08, 0.12, v));
    return [...point, (middle + x * halfWidth) * 2, v * 0.8, 0];
  };
  return grid(10, 16, surface, { flip: true });
}

/** Long hair between guide lines that run from the scalp to the tips, bulging away from `centre`. */
export function curtain(guides: readonly (readonly Vec[])[], centre: Vec): Mesh {
  const locks = 8;
  const paths = guides.map(spline);
  const at = (u: number, v: number) => {
    const position = clamp(u) * (paths.length - 1);
    const i = Math.min(paths.length - 2, Math.floor(position));
    return mix(paths[i](v), paths[i + 1](v), position - i);
  };
  const lock = (k: number) => {
    const middle = (k + 0.5) / locks;
    const share = 1 - 0.13 * (2 * middle - 1) ** 2 - 0.15 * hash(k * 3 + 1);
    const tip = middle + ((hash(k + 9) - 0.5) * 0.5) / locks;
    const surface = (column: number, v: number) => {
      const within = 0.5 + (column - 0.5) * 1.12;
      const root = (k + within) / locks;
      const [u, down] = [lerp(root, tip, 0.985 * v ** 4.2), v * share];
      const point = at(u, down);
      const normal = unit(
        cross(sub(at(u + 0.04, down), at(u - 0.04, down)), sub(at(u, down + 0.03), at(u, down - 0.03))),
      );
      const outward = Math.sign(dot(normal, [point[0] - centre[0], 0, point[2] - centre[2]]));
      const ridge = 1.3 * (1 - Math.min(1, Math.abs(2 * within - 1) ** 1.6)) + (k % 2) * 0.35;
      const bulge = ridge * ease(0, 0.22, v) + 0.22 * Math.cos(within * TAU * 2) * ease(0.1, 0.3, v);
      return [...step(point, normal, outward * bulge), root * 3, v, 0];
    };
    return grid(9, 26, surface, { flip: true });
  };
  return merged(times(locks, lock));
}

export interface BundleOptions {
  locks?: number;
  thickness?: number;
  up?: Vec;
  /** Share of the full width along the bundle. */
  profile?: (t: number) => number;
}

/** A profile that starts at `root`, swells by `swell` and runs out. */
export const tapering = (root: number, swell: number) => (t: number) =>
  (root + swell * Math.sin(Math.min(1, t * 1.55) * Math.PI * 0.6)) * (1 - t * 0.97) ** 0.6;

const ponytailProfile = (t: number) =>
  (0.34 + 0.86 * Math.sin(Math.min(1, t * 1.35) * Math.PI * 0.62)) * (1 - t * 0.96) ** 0.5;

/** A tapering bundle with grooves and a split end. */
export function bundle(points: readonly Vec[], halfWidth: number, options: BundleOptions = {}): Mesh {
  const { locks = 6, thickness = 0.62, profile = ponytailProfile } = options;
  const rows = 34;
  const middle = spline(points);
  let { up = [0, 0.4, -1] } = options;
  const rings = times(rows + 1, (row) => {
    const heading = tangent(middle, row / rows);
    const side = unit(cross(heading, up));
    up = unit(cross(side, heading));
    return { side, top: up };
  });
  const lock = (k: number) => {
    const surface = (column: number, v: number) => {
      const within = (column - 0.5) * 1.1;
      const t = v * (1 - 0.18 * hash(k + 5));
      const row = Math.min(rows - 1, Math.floor(t * rows));
      const side = mix(rings[row].side, rings[row + 1].side, t * rows - row);
      const top = mix(rings[row].top, rings[row + 1].top, t * rows - row);
      const angle = ((k + 0.5 + within * (1 - 0.985 * v ** 2.8)) / locks) * TAU;
      const groove = 1 - 0.17 * Math.min(1, (2 * within) ** 2) * ease(0.03, 0.2, v);
      const radius = halfWidth * profile(t) * (1 - 0.55 * v ** 3) * groove;
      const point = step(step(middle(t), side, Math.cos(angle) * radius), top, Math.sin(angle) * radius * thickness);
      return [...point, ((k + 0.5 + within) / locks) * 3, v, 0];
    };
    return grid(7, rows, surface, { flip: true });
  };
  return merged(times(locks, lock));
}
