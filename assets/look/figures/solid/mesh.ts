/** Curved surfaces as triangles. */
import { clamp, TAU, times } from './scalar';
import {
  add,
  cross,
  dot,
  FORWARD,
  length,
  mul,
  type Path,
  type Placement,
  type Rotation,
  rotate,
  step,
  sub,
  UNTURNED,
  unit,
  type Vec,
  ZERO,
} from './vector';

/** Three numbers for each corner in the first three lists. */
export interface Mesh {
  /**
   * Corner c takes the places 3c, 3c + 1 and 3c + 2, in this list and the next two.
   */
  points: Float32Array;
  normals: Float32Array;
  /** What the material's paint is told about the place. */
  marks: Float32Array;
  /**
   * Corner numbers, three to a triangle. They count corners, not places in the lists above.
   */
  triangles: Uint32Array;
}

export interface GridOptions {
  /** The last column meets the first. */
  closed?: boolean;
  /** The other side is the outside. */
  flip?: boolean;
}

/**
 * Corner 2 is read from places 6, 7 and 8. Any list of numbers will do, so `grid` also uses it to
 * split what `at` returns.
 */
export const vecAt = (list: ArrayLike<number>, corner: number): Vec => [
  list[corner * 3],
  list[corner * 3 + 1],
  list[corner * 3 + 2],
];

export function setVec(list: Float32Array, corner: number, value: Vec): void {
  list[corner * 3] = value[0];
  list[corner * 3 + 1] = value[1];
  list[corner * 3 + 2] = value[2];
}

/** A surface over u and v, both 0..1. `at` gives x, y, z and may go on with three marks; else the marks are u, v, 0. */
export function grid(
  columns: number,
  rows: number,
  at: (u: number, v: number) => readonly number[],
  { closed = false, flip = false }: GridOptions = {},
): Mesh {
  // One column more than there are faces: a closed surface stores its seam twice, so that the
  // marks can run up to u = 1 there instead of jumping back to 0.
  const width = columns + 1;
  const size = width * (rows + 1) * 3;
  const [points, normals, marks] = times(3, () => new Float32Array(size));
  for (let row = 0; row <= rows; row++) {
    for (let column = 0; column <= columns; column++) {
      const given = at(column / columns, row / rows);
      setVec(points, row * width + column, vecAt(given, 0));
      // More than three numbers means that places 3 to 5 hold the marks, so `at` has to give
      // either three or six.
      setVec(marks, row * width + column, given.length > 3 ? vecAt(given, 1) : [column / columns, row / rows, 0]);
    }
  }

  // Neighbours beyond an open edge are clamped to the edge, which leaves a one-sided difference.
  // Closed columns wrap: with 10 columns, -1 becomes 9, and both 10 and 0 read column 0, so the
  // two sides of the seam get equal normals and no crease shows.
  const point = (column: number, row: number) =>
    vecAt(points, clamp(row, 0, rows) * width + (closed ? (column + columns) % columns : clamp(column, 0, columns)));
  // A second pass, because each normal needs neighbours on all four sides, which must have been
  // placed before.
  for (let row = 0; row <= rows; row++) {
    for (let column = 0; column <= columns; column++) {
      const alongRow = sub(point(column + 1, row), point(column - 1, row));
      const alongColumn = sub(point(column, row + 1), point(column, row - 1));
      setVec(normals, row * width + column, unit(flip ? cross(alongColumn, alongRow) : cross(alongRow, alongColumn)));
    }
  }
  // A row drawn together into one point has no direction of its own and borrows its neighbour's.
  for (const row of [0, rows]) {
    // The gap is measured from the row's first corner. The tolerance is needed because sin(π) is
    // not exactly 0 in floating point, so the far pole of an ellipsoid is not quite one point.
    if (times(width, (column) => length(sub(point(column, row), point(0, row)))).some((gap) => gap > 1e-3)) continue;
    const neighbour = row === 0 ? 1 : rows - 1;
    const mean = unit(times(width, (column) => vecAt(normals, neighbour * width + column)).reduce(add));
    for (let column = 0; column <= columns; column++) setVec(normals, row * width + column, mean);
  }

  const triangles = new Uint32Array(columns * rows * 6);
  for (let cell = 0; cell < columns * rows; cell++) {
    // Skips the last column of each finished row, where no cell starts: with 10 columns, cell 9
    // starts at corner 9 and cell 10 at corner 11.
    const a = cell + Math.floor(cell / columns);
    triangles.set([a, a + 1, a + width + 1, a, a + width + 1, a + width], cell * 6);
  }
  return { points, normals, marks, triangles };
}

export interface TubeOptions {
  /** Number of faces round the tube and along it. */
  around?: number;
  along?: number;
  /** Where the tube's thickness points: at the start, or everywhere. */
  up?: Vec | Path;
}

/**
 * One number gives a round cross-section, a pair a flattened one.
 */
type Radius = number | readonly [halfWidth: number, halfThickness: number];

/** Marks: the way round and the way along, both 0..1. */
export function tube(
  path: Path,
  radius: number | ((t: number) => Radius),
  { around = 10, along = 20, up = FORWARD }: TubeOptions = {},
): Mesh {
  const centres = times(along + 1, (i) => path(i / along));
  let carried = typeof up === 'function' ? FORWARD : up;
  const rings = centres.map((centre, i) => {
    // Taken between the neighbouring centres; the first and last ring have one neighbour only and
    // use themselves as the other.
    const heading = unit(sub(centres[Math.min(along, i + 1)], centres[Math.max(0, i - 1)]));
    const aside = cross(heading, typeof up === 'function' ? up(i / along) : carried);
    // A heading parallel to `up` leaves no sideways direction, so a fixed, slightly skewed axis
    // steps in for it.
    const side = unit(length(aside) < 1e-4 ? cross(heading, [1, 0.01, 0.02]) : aside);
    // Passed on to the next ring, so a fixed `up` turns gradually with the path and the tube does
    // not twist suddenly. When `up` is a path, each ring asks it afresh instead.
    carried = unit(cross(side, heading));
    const r = typeof radius === 'number' ? radius : radius(i / along);
    const [halfWidth, halfThickness] = typeof r === 'number' ? [r, r] : r;
    return { centre, side: mul(side, halfWidth), top: mul(carried, halfThickness) };
  });
  const at = (u: number, v: number) => {
    // `grid` runs with `along` rows, so v * along is a ring's index but for floating-point error,
    // which the rounding removes.
    const { centre, side, top } = rings[Math.round(v * along)];
    return step(step(centre, side, Math.cos(u * TAU)), top, Math.sin(u * TAU));
  };
  // Going round from side to top while moving along the heading makes the unflipped normals point
  // inward.
  return grid(around, along, at, { closed: true, flip: true });
}

/** Marks: the point before it is turned, measured from the centre. */
export function ellipsoid(centre: Vec, radius: Vec | number, turn: Rotation = UNTURNED): Mesh {
  const [rx, ry, rz] = typeof radius === 'number' ? [radius, radius, radius] : radius;
  const at = (u: number, v: number) => {
    const ring = Math.sin(v * Math.PI);
    // v = 0 is the bottom pole and v = 1 the top; u = 0 faces forward and u = 0.25 lies towards
    // positive x.
    const local: Vec = [ring * Math.sin(u * TAU) * rx, -Math.cos(v * Math.PI) * ry, ring * Math.cos(u * TAU) * rz];
    return [...add(centre, rotate(turn, local)), ...local];
  };
  return grid(20, 12, at, { closed: true });
}

/**
 * Normals are turned but neither moved nor scaled: the scale is the same in all directions, so
 * they keep their angle to the surface and their length.
 */
export function placed(mesh: Mesh, { at = ZERO, turn = UNTURNED, scale = 1 }: Placement): Mesh {
  return reshaped(
    mesh,
    (point) => step(at, rotate(turn, point), scale),
    (normal) => rotate(turn, normal),
  );
}

export function mirrored(mesh: Mesh): Mesh {
  const mirror = ([x, y, z]: Vec): Vec => [-x, y, z];
  return reshaped(mesh, mirror, mirror);
}

/**
 * `turnNormal` is given the point as it was before the move. Without it the normals stay as they
 * are, which fits only changes that leave the surface's directions alone.
 */
export function reshaped(
  mesh: Mesh,
  movePoint: (point: Vec) => Vec,
  turnNormal: (normal: Vec, point: Vec) => Vec = (normal) => normal,
): Mesh {
  const points = new Float32Array(mesh.points.length);
  const normals = new Float32Array(points.length);
  for (let corner = 0; corner < points.length / 3; corner++) {
    const point = vecAt(mesh.points, corner);
    setVec(points, corner, movePoint(point));
    setVec(normals, corner, turnNormal(vecAt(mesh.normals, corner), point));
  }
  // Marks and triangles are the very arrays of the given mesh, so writing to them in one changes
  // both.
  return { ...mesh, points, normals };
}

export function merged(meshes: readonly Mesh[]): Mesh {
  const size = meshes.reduce((sum, mesh) => sum + mesh.points.length, 0);
  const [points, normals, marks] = times(3, () => new Float32Array(size));
  const triangles: number[] = [];
  let filled = 0;
  for (const mesh of meshes) {
    points.set(mesh.points, filled);
    normals.set(mesh.normals, filled);
    marks.set(mesh.marks, filled);
    // `filled` counts numbers, not corners: after a mesh of 4 corners it is 12, and corner 0 of
    // the next mesh becomes 4.
    for (const corner of mesh.triangles) triangles.push(corner + filled / 3);
    filled += mesh.points.length;
  }
  return { points, normals, marks, triangles: Uint32Array.from(triangles) };
}

/** The same shape with flat faces, for stone and gems. */
export function faceted(mesh: Mesh): Mesh {
  // Each triangle gets three corners of its own, since a shared corner could hold only one normal.
  const count = mesh.triangles.length;
  const [points, normals, marks] = times(3, () => new Float32Array(count * 3));
  for (let first = 0; first < count; first += 3) {
    const corners = [...mesh.triangles.subarray(first, first + 3)];
    const [a, b, c] = corners.map((corner) => vecAt(mesh.points, corner));
    const flat = unit(cross(sub(b, a), sub(c, a)));
    // The order of the corners does not tell which side is outside, as `flip` and `mirrored`
    // change normals but not triangles. The old normal of the first corner decides.
    const outward = dot(flat, vecAt(mesh.normals, corners[0])) < 0 ? mul(flat, -1) : flat;
    corners.forEach((corner, i) => {
      setVec(points, first + i, vecAt(mesh.points, corner));
      setVec(normals, first + i, outward);
      setVec(marks, first + i, vecAt(mesh.marks, corner));
    });
  }
  return { points, normals, marks, triangles: Uint32Array.from({ length: count }, (_, i) => i) };
}
