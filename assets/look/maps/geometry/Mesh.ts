import { type Colour, rgb } from './colour';
import { MATERIALS, type Material } from './materials';
import {
  add,
  clamp,
  cross,
  dot,
  mix,
  scaled,
  subtract,
  TAU,
  times,
  UP,
  unit,
  type Vec2,
  type Vec3,
  vec3,
} from './math';

/** Per corner: position 3, normal 3, colour 3, material, pattern u and v. */
export const CORNER_FLOATS = 12;

export interface Corner {
  at: Vec3;
  normal: Vec3;
  uv?: Vec2;
}

interface Frame {
  point(point: Vec3): Vec3;
  direction(direction: Vec3): Vec3;
}

export interface SurfaceOptions {
  /** Squares along u and v. */
  steps: Vec2;
  material?: Material;
  /** The size of the pattern along u and v. */
  pattern?: Vec2;
  /** Roughly where the lit side looks. */
  facing?: Vec3;
}

const NO_PATTERN: Vec2 = [0, 0];

/** A solid built from coloured triangles. Sizes are map pixels; a figure is 120 high. */
export class Mesh {
  private readonly floats: number[] = [];
  private frame: Frame = { point: (point) => point, direction: (direction) => direction };

  data(): Float32Array {
    return new Float32Array(this.floats);
  }

  /** Builds in a frame that is moved to `origin` and turned about the upright axis. */
  within(origin: Vec3, turn: number, build: () => void): this {
    const outer = this.frame;
    const cos = Math.cos(turn);
    const sin = Math.sin(turn);
    const turned = ([x, y, z]: Vec3): Vec3 => [x * cos + z * sin, y, z * cos - x * sin];
    this.frame = {
      point: (point) => outer.point(add(turned(point), origin)),
      direction: (direction) => outer.direction(turned(direction)),
    };
    build();
    this.frame = outer;
    return this;
  }

  /** A convex face of three or more corners. */
  face(corners: readonly Corner[], colour: Colour, material: Material = 'plain'): this {
    const [red, green, blue] = rgb(colour);
    for (let i = 2; i < corners.length; i++) {
      for (const { at, normal, uv = NO_PATTERN } of [corners[0], corners[i - 1], corners[i]]) {
        const [x, y, z] = this.frame.point(at);
        const [nx, ny, nz] = this.frame.direction(normal);
        this.floats.push(x, y, z, nx, ny, nz, red, green, blue, MATERIALS[material], uv[0], uv[1]);
      }
    }
    return this;
  }

  /** A flat triangle, lit as if it looked along `normal`. */
  triangle(points: readonly Vec3[], colour: Colour, material: Material = 'plain', normal = normalOf(points)): this {
    return this.face(
      points.map((at) => ({ at, normal })),
      colour,
      material,
    );
  }

  /** A flat face of four points, whose lit side is the one nearer to `facing`. */
  quad(
    points: readonly Vec3[],
    facing: Vec3,
    colour: Colour,
    material: Material = 'plain',
    [u, v]: Vec2 = [1, 1],
  ): this {
    const normal = towards(normalOf(points), facing);
    const uvs: Vec2[] = [
      [0, 0],
      [u, 0],
      [u, v],
      [0, v],
    ];
    return this.face(
      points.map((at, i) => ({ at, normal, uv: uvs[i] })),
      colour,
      material,
    );
  }

  /** A box standing on the middle of its foot. */
  box([x, y, z]: Vec3, [width, height, depth]: Vec3, colour: Colour, material: Material = 'plain', lid = colour): this {
    const [left, right, back, front, top] = [x - width / 2, x + width / 2, z - depth / 2, z + depth / 2, y + height];
    const side = ([x0, z0]: Vec2, [x1, z1]: Vec2, facing: Vec3, length: number) =>
      this.quad(
        [
          [x0, y, z0],
          [x1, y, z1],
          [x1, top, z1],
          [x0, top, z0],
        ],
        facing,
        colour,
        material,
        [length, height],
      );
    side([left, front], [right, front], [0, 0, 1], width);
    side([left, back], [right, back], [0, 0, -1], width);
    side([left, back], [left, front], [-1, 0, 0], depth);
    side([right, back], [right, front], [1, 0, 0], depth);
    const lidCorners: Vec3[] = [
      [left, top, back],
      [right, top, back],
      [right, top, front],
      [left, top, front],
    ];
    return this.quad(lidCorners, UP, lid, material, [width, depth]);
  }

  /** A turned shape round the upright through (x, z). The profile lists radius and height from foot to top. */
  lathe([x, z]: Vec2, profile: readonly Vec2[], sides: number, colour: Colour, material: Material = 'plain'): this {
    for (let ring = 1; ring < profile.length; ring++) {
      const [lower, upper] = [profile[ring - 1], profile[ring]];
      const girth = Math.max(lower[0], upper[0]);
      const rise = upper[1] - lower[1];
      const corner = ([radius, y]: Vec2, side: number): Corner => {
        const angle = (side / sides) * TAU;
        return {
          at: [x + Math.sin(angle) * radius, y, z + Math.cos(angle) * radius],
          normal: unit([Math.sin(angle) * rise, lower[0] - upper[0], Math.cos(angle) * rise]),
          uv: [angle * girth, y],
        };
      };
      for (let i = 0; i < sides; i++) {
        this.face([corner(lower, i), corner(lower, i + 1), corner(upper, i + 1), corner(upper, i)], colour, material);
      }
    }
    return this;
  }

  /** A tube along a path, with its radius at the start and at the end. */
  tube(path: readonly Vec3[], radii: Vec2, sides: number, colour: Colour, material: Material = 'plain'): this {
    const last = path.length - 1;
    const rings = path.map((centre, i) => {
      const along = unit(subtract(path[Math.min(i + 1, last)], path[Math.max(i - 1, 0)]));
      const across = unit(cross(along, Math.abs(along[1]) > 0.9 ? [1, 0, 0] : UP));
      const third = cross(along, across);
      return times(sides + 1, (side): Corner => {
        const angle = (side / sides) * TAU;
        const normal = add(scaled(across, Math.cos(angle)), scaled(third, Math.sin(angle)));
        return { at: add(centre, scaled(normal, mix(...radii, i / last))), normal, uv: [side * 5, i * 14] };
      });
    });
    return this.net(rings, colour, material);
  }

  /** A curved surface given by its point for u and v from 0 to 1. */
  surface(pointAt: (u: number, v: number) => Vec3, colour: Colour, options: SurfaceOptions): this {
    const { steps, material = 'plain', pattern = [1, 1], facing = UP } = options;
    const near = 0.004;
    const normalAt = (u: number, v: number) =>
      unit(
        cross(
          subtract(pointAt(u + near, v), pointAt(u - near, v)),
          subtract(pointAt(u, v + near), pointAt(u, v - near)),
        ),
      );
    const rows = times(steps[1] + 1, (row) =>
      times(steps[0] + 1, (column): Corner => {
        const [u, v] = [column / steps[0], row / steps[1]];
        // A surface that ends in a tip has no direction there.
        const normal = towards(normalAt(clamp(u, 0.03, 0.97), clamp(v, 0.03, 0.97)), facing);
        return { at: pointAt(u, v), normal, uv: [u * pattern[0], v * pattern[1]] };
      }),
    );
    return this.net(rows, colour, material);
  }

  ball(
    centre: Vec3,
    size: number | Vec3,
    sides: number,
    colour: Colour,
    material: Material = 'plain',
    rings = 6,
  ): this {
    const radii = typeof size === 'number' ? vec3(() => size) : size;
    const rows = times(rings + 1, (ring) =>
      times(sides + 1, (side): Corner => {
        const [angle, tilt] = [(side / sides) * TAU, (ring / rings) * Math.PI];
        const out = [Math.sin(tilt) * Math.sin(angle), -Math.cos(tilt), Math.sin(tilt) * Math.cos(angle)];
        return { at: vec3((k) => centre[k] + out[k] * radii[k]), normal: unit(vec3((k) => out[k] / radii[k])) };
      }),
    );
    return this.net(rows, colour, material);
  }

  /** Joins rows of corners with faces. */
  net(rows: readonly Corner[][], colour: Colour, material: Material): this {
    for (let j = 1; j < rows.length; j++) {
      for (let i = 1; i < rows[j].length; i++) {
        this.face([rows[j - 1][i - 1], rows[j - 1][i], rows[j][i], rows[j][i - 1]], colour, material);
      }
    }
    return this;
  }
}

function normalOf(points: readonly Vec3[]): Vec3 {
  return unit(cross(subtract(points[1], points[0]), subtract(points[points.length - 1], points[0])));
}

function towards(normal: Vec3, facing: Vec3): Vec3 {
  return dot(normal, facing) < 0 ? scaled(normal, -1) : normal;
}
