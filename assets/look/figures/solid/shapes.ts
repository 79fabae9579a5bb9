/** Shapes that people and animals both have. */
import type { Colour } from './colour';
import { type Material, material } from './material';
import { grid, type Mesh, tube } from './mesh';
import { ease, TAU, zigzag } from './scalar';
import { add, mix, type Side, spline, type Vec } from './vector';

/** The points as given for the left side, mirrored for the right. */
export const onSide = (side: Side, points: readonly Vec[]): Vec[] => points.map(([x, y, z]) => [side * x, y, z]);

/** A horn, tusk or claw that runs to a point. */
export function spike(points: readonly Vec[], radius: number): Mesh {
  return tube(spline(points), (t) => radius * (1 - t * 0.92), { along: 14 });
}

export function ear(base: Vec, tip: Vec, halfWidth: number, round = false): Mesh {
  const surface = (u: number, v: number) => {
    const width = halfWidth * (round ? Math.sqrt(1 - v * v) : (1 - v) ** 0.7 * (1 + 0.35 * Math.sin(v * 3)));
    return add(mix(base, tip, v), [Math.cos(u * TAU) * width, 0, Math.sin(u * TAU) * width * 0.4]);
  };
  return grid(14, 12, surface, { closed: true, flip: true });
}

export function brushTail(points: readonly Vec[], halfWidth: number): Mesh {
  const radius = (t: number) =>
    halfWidth * (0.25 + 0.95 * Math.sin(Math.min(1, t * 1.02) * Math.PI * 0.78) ** 1.15) * (1 - t * 0.985) ** 0.4;
  return tube(spline(points), radius, { around: 18, along: 32 });
}

/** Fur whose last third has another colour, behind a jagged border. */
export function tippedFur(colour: Colour, tip: Colour): Material {
  return material(colour, {
    rim: 0.6,
    jump: 2.2,
    paint: (dab, u, v) => dab.mix(tip, ease(0.64, 0.69, v + 0.09 * zigzag(u * 7))),
  });
}

/** A shape turned on a lathe, upright on `foot`. */
export function turned(foot: Vec, height: number, radius: (v: number) => number, rows = 20): Mesh {
  const surface = (u: number, v: number) =>
    add(foot, [Math.sin(u * TAU) * radius(v), v * height, Math.cos(u * TAU) * radius(v)]);
  return grid(24, rows, surface, { closed: true });
}

/** A hoop in the plane that faces forward. */
export function hoop(centre: Vec, radius: number, thickness: number | ((t: number) => number)): Mesh {
  const circle = (t: number) => add(centre, [Math.cos(t * TAU) * radius, Math.sin(t * TAU) * radius, 0]);
  return tube(circle, thickness, { around: 8, along: 64 });
}
