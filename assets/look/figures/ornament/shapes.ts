/** Shapes of made things. */
import { faceted, grid, type Mesh, placed, tube } from '../solid/mesh';
import { signedPower, TAU } from '../solid/scalar';
import { add, type Rotation, rotate, spline, UNTURNED, UP, type Vec } from '../solid/vector';

/** A box with round edges; `round` 1 makes an egg of it. Marks: the point from the centre, each axis −1..1. */
export function slab(centre: Vec, half: Vec, turn: Rotation = UNTURNED, round = 0.3): Mesh {
  const surface = (u: number, v: number) => {
    const ring = Math.abs(Math.sin(v * Math.PI)) ** round;
    const x = ring * signedPower(Math.sin(u * TAU), round);
    const y = -signedPower(Math.cos(v * Math.PI), round);
    const z = ring * signedPower(Math.cos(u * TAU), round);
    return [...add(centre, rotate(turn, [x * half[0], y * half[1], z * half[2]])), x, y, z];
  };
  return grid(36, 18, surface, { closed: true });
}

/** Turned on a lathe along an outline of radius and height, in pairs from the bottom up. Marks: way round, height. */
export function lathed(outline: readonly number[], sides = 28): Mesh {
  const path = spline(outline.flatMap((radius, i): Vec[] => (i % 2 ? [] : [[radius, outline[i + 1], 0]])));
  const surface = (u: number, v: number) => {
    const [radius, y] = path(v);
    return [Math.sin(u * TAU) * radius, y, Math.cos(u * TAU) * radius, u, y, 0];
  };
  return grid(sides, outline.length * 2, surface, { closed: true });
}

/** On a level circle round the upright axis; `turns` 0 is the front. */
export const around = (turns: number, radius: number, y = 0): Vec => [
  Math.sin(turns * TAU) * radius,
  y,
  Math.cos(turns * TAU) * radius,
];

/** A level ring. */
export const band = (y: number, radius: number, thickness: number): Mesh =>
  tube((t) => around(t, radius, y), thickness, { around: 8, along: 40, up: UP });

/** A six-sided crystal that grows from `foot`. Marks: way round, way up. */
export function crystal(foot: Vec, height: number, radius: number, turn: Rotation = UNTURNED): Mesh {
  const [heights, radii] = [
    [0, 0.05, 0.72, 1],
    [0.01, 0.7, 1, 0.01],
  ];
  const surface = (u: number, v: number) => {
    const row = Math.round(v * 3);
    return [...around(u, radius * radii[row], heights[row] * height), u, heights[row], 0];
  };
  return placed(faceted(grid(6, 3, surface, { closed: true })), { at: foot, turn });
}
