/** Soft bodies: round shapes melted into each other, then covered with a skin of triangles. */
import type { Mesh } from './mesh';
import { clamp, lerp } from './scalar';
import { inverse, type Rotation, UNTURNED, unit, type Vec } from './vector';

/**
 * The distance may be approximate, but its sign must be right and its size near the truth, since
 * sampling skips whole blocks on the strength of it.
 */
export interface Shape {
  /** From the surface; negative inside. */
  distance(x: number, y: number, z: number): number;
  /** Opposite corners of a box that holds the shape. */
  low: Vec;
  high: Vec;
}

/**
 * Takes the least and greatest coordinate on each axis and widens them by the margin; a single
 * point gives a cube around it.
 */
function boxAround(points: readonly Vec[], margin: number): Pick<Shape, 'low' | 'high'> {
  const corner = (pick: typeof Math.min, by: number): Vec => {
    const axis = (k: number) => pick(...points.map((point) => point[k])) + by;
    return [axis(0), axis(1), axis(2)];
  };
  return { low: corner(Math.min, -margin), high: corner(Math.max, margin) };
}

/** A cone with round ends. */
export function limb(from: Vec, to: Vec, fromRadius: number, toRadius: number): Shape {
  const [ax, ay, az] = from;
  const [dx, dy, dz] = [to[0] - ax, to[1] - ay, to[2] - az];
  // When both ends coincide the fallback avoids dividing by zero: t becomes 0 and the limb is a
  // ball of `fromRadius`.
  const squared = dx * dx + dy * dy + dz * dz || 1e-6;
  return {
    ...boxAround([from, to], Math.max(fromRadius, toRadius)),
    distance(x, y, z) {
      // The nearest place on the axis, held between the ends, which is what rounds them. For an
      // axis from y 0 to 10 with radii 4 and 2, the point (5, 5, 0) gives t = 0.5 and a distance
      // of 5 - 3 = 2.
      const t = clamp(((x - ax) * dx + (y - ay) * dy + (z - az) * dz) / squared);
      return (
        Math.sqrt((x - ax - dx * t) ** 2 + (y - ay - dy * t) ** 2 + (z - az - dz * t) ** 2) -
        lerp(fromRadius, toRadius, t)
      );
    },
  };
}

export function egg(centre: Vec, [rx, ry, rz]: Vec, turn: Rotation = UNTURNED): Shape {
  const [cx, cy, cz] = centre;
  // Points are turned back into the egg's own axes instead of turning the egg. The box uses the
  // largest radius, so it holds the egg at any turn.
  const r = inverse(turn);
  return {
    ...boxAround([centre], Math.max(rx, ry, rz)),
    distance(x, y, z) {
      const a = (r[0] * (x - cx) + r[1] * (y - cy) + r[2] * (z - cz)) / rx;
      const b = (r[3] * (x - cx) + r[4] * (y - cy) + r[5] * (z - cz)) / ry;
      const c = (r[6] * (x - cx) + r[7] * (y - cy) + r[8] * (z - cz)) / rz;
      const level = Math.sqrt(a * a + b * b + c * c);
      const slope = Math.sqrt((a / rx) ** 2 + (b / ry) ** 2 + (c / rz) ** 2);
      // `level` is 1 on the surface, and dividing by its steepness turns it into an approximate
      // length. For a ball of radius 5 and a point 10 away, level is 2 and slope 0.4, giving 2 * 1
      // / 0.4 = 5. At the centre the slope vanishes, so the smallest radius stands in.
      return slope < 1e-6 ? -Math.min(rx, ry, rz) : (level * (level - 1)) / slope;
    },
  };
}

/** Joins the shapes, filling the creases between them to a width of `softness`. */
export function melt(softness: number, ...shapes: Shape[]): Shape {
  return {
    ...boxAround(
      shapes.flatMap(({ low, high }) => [low, high]),
      softness / 2,
    ),
    distance(x, y, z) {
      // At least one shape is needed, and a softness above 0 because it divides. Where two
      // distances are equal the result drops by a quarter of the softness; where they differ by
      // the softness or more, the plain minimum remains.
      let nearest = shapes[0].distance(x, y, z);
      for (let i = 1; i < shapes.length; i++) {
        const next = shapes[i].distance(x, y, z);
        const overlap = Math.max(softness - Math.abs(nearest - next), 0) / softness;
        nearest = Math.min(nearest, next) - overlap * overlap * softness * 0.25;
      }
      return nearest;
    },
  };
}

/** Cuts off what lies below the height. */
export const flatBelow = (height: number, shape: Shape): Shape => ({
  ...shape,
  // The larger distance keeps only what is inside both the shape and the half-space above the
  // height. The box stays as it was, which is merely roomier than needed.
  distance: (x, y, z) => Math.max(shape.distance(x, y, z), height - y),
});

/** Cells to a side of the blocks that are skipped as a whole when they lie far from the surface. */
const BLOCK = 4;
/** The edges of a cell, between corners whose bits 0, 1 and 2 say x, y and z. */
const CELL_EDGES = [1, 2, 4].flatMap((bit) =>
  [0, 1, 2, 3, 4, 5, 6, 7].filter((corner) => !(corner & bit)).map((corner) => [corner, corner | bit]),
);

function sampleDistances(shape: Shape, origin: Vec, [nx, ny, nz]: Vec, cell: number): Float32Array {
  const distances = new Float32Array(nx * ny * nz);
  const at = (x: number, y: number, z: number) =>
    shape.distance(origin[0] + x * cell, origin[1] + y * cell, origin[2] + z * cell);
  const half = (BLOCK - 1) / 2;
  for (let bz = 0; bz < nz; bz += BLOCK)
    for (let by = 0; by < ny; by += BLOCK)
      for (let bx = 0; bx < nx; bx += BLOCK) {
        const rough = at(bx + half, by + half, bz + half);
        // A sample lies at most 2.6 cells from the block's middle, and a corner of a crossed cell
        // at most 1.74 from the surface. Together that is below 4.8, so with true distances the
        // rough value only fills places where nothing but its sign matters.
        const far = Math.abs(rough) > cell * BLOCK * 1.2;
        for (let z = bz; z < Math.min(nz, bz + BLOCK); z++)
          for (let y = by; y < Math.min(ny, by + BLOCK); y++)
            for (let x = bx; x < Math.min(nx, bx + BLOCK); x++)
              distances[(z * ny + y) * nx + x] = far ? rough : at(x, y, z);
      }
  return distances;
}

/** The skin of a shape: one corner in each cell that the surface crosses. Marks are the points unless `mark` is given. */
export function blob(shape: Shape, cell: number, mark: (point: Vec) => Vec = (point) => point): Mesh {
  // Two spare cells on each side keep the surface off the grid's border, which the loop below does
  // not visit.
  const { low: origin, high } = boxAround([shape.low, shape.high], cell * 2);
  const [nx, ny, nz] = [0, 1, 2].map((k) => Math.ceil((high[k] - origin[k]) / cell) + 1);
  const distances = sampleDistances(shape, origin, [nx, ny, nz], cell);
  const strides = [1, nx, nx * ny];
  const offsets = [0, 1, 2, 3, 4, 5, 6, 7].map((c) => (c & 1) + ((c >> 1) & 1) * nx + (c >> 2) * nx * ny);
  const cornerOfCell = new Int32Array(distances.length).fill(-1);
  const points: Vec[] = [];
  const triangles: number[] = [];

  const crossing = (index: number, position: Vec): Vec => {
    const sum = [0, 0, 0];
    let count = 0;
    for (const [from, to] of CELL_EDGES) {
      const a = distances[index + offsets[from]];
      const b = distances[index + offsets[to]];
      if (a < 0 === b < 0) continue;
      // The ends have different signs, so a - b is never 0. With a = -1 and b = 3 the crossing
      // lies a quarter of the way along the edge.
      for (let k = 0; k < 3; k++) sum[k] += lerp((from >> k) & 1, (to >> k) & 1, a / (a - b));
      count++;
    }
    const axis = (k: number) => origin[k] + (position[k] + sum[k] / count) * cell;
    return [axis(0), axis(1), axis(2)];
  };

  for (let z = 1; z < nz - 1; z++)
    for (let y = 1; y < ny - 1; y++)
      for (let x = 1; x < nx - 1; x++) {
        const index = (z * ny + y) * nx + x;
        const inside = distances[index] < 0;
        let same = 1;
        while (same < 8 && distances[index + offsets[same]] < 0 === inside) same++;
        // All eight corners are on one side, so the cell gets no point. This also guarantees
        // `crossing` at least one edge to average.
        if (same === 8) continue;
        cornerOfCell[index] = points.push(crossing(index, [x, y, z])) - 1;
        for (let axis = 0; axis < 3; axis++) {
          if (distances[index + strides[axis]] < 0 === inside) continue;
          const [s, t] = [strides[(axis + 1) % 3], strides[(axis + 2) % 3]];
          // Four cells share this edge. The other three lie at lower indices and were visited
          // earlier, so their points already exist; the loop must keep running upwards.
          const [a, b, c, d] = [0, s, s + t, t].map((back) => cornerOfCell[index - back]);
          if (Math.min(b, c, d) >= 0) triangles.push(a, b, c, a, c, d);
        }
      }

  const e = cell * 0.6;
  // Distance grows outwards, so its differences point out of the body. They are taken from the
  // shape itself, as the grid holds rough values.
  const normalAt = ([x, y, z]: Vec) =>
    unit([
      shape.distance(x + e, y, z) - shape.distance(x - e, y, z),
      shape.distance(x, y + e, z) - shape.distance(x, y - e, z),
      shape.distance(x, y, z + e) - shape.distance(x, y, z - e),
    ]);
  return {
    points: Float32Array.from(points.flat()),
    normals: Float32Array.from(points.flatMap(normalAt)),
    marks: Float32Array.from(points.flatMap(mark)),
    triangles: Uint32Array.from(triangles),
  };
}
