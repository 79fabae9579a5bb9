import { DEPTH_SCALE, fromPlan, type Point } from '../geometry/camera';
import { type Corner, Mesh } from '../geometry/Mesh';
import { clamp, times, UP, unit, type Vec3 } from '../geometry/math';
import type { Land, Water } from '../world/Land';

/** Grid steps along the side of a block. The ground is cut into blocks so that most of it can be left out of a piece. */
const BLOCK = 32;
const UNPAINTED: Vec3 = [1, 1, 1];

export function* groundBlocks({ grid, heights }: Land): Generator<Mesh> {
  const { columns, rows, step } = grid;
  const height = (i: number, j: number) => heights[clamp(j, 0, rows - 1) * columns + clamp(i, 0, columns - 1)];
  const corner = (i: number, j: number): Corner => ({
    at: fromPlan(grid.pointOf(j * columns + i), height(i, j)),
    normal: unit([height(i - 1, j) - height(i + 1, j), 2 * step, (height(i, j - 1) - height(i, j + 1)) * DEPTH_SCALE]),
  });
  for (let top = 0; top < rows - 1; top += BLOCK) {
    for (let left = 0; left < columns - 1; left += BLOCK) {
      const [across, down] = [Math.min(BLOCK + 1, columns - left), Math.min(BLOCK + 1, rows - top)];
      yield new Mesh().net(
        times(down, (j) => times(across, (i) => corner(left + i, top + j))),
        UNPAINTED,
        'ground',
      );
    }
  }
}

/** A level sheet, out of which the shader cuts the shore. */
export function waterSheet({ level, bounds: [[left, top], [right, bottom]] }: Water): Mesh {
  const corners: Point[] = [
    [left, top],
    [right, top],
    [right, bottom],
    [left, bottom],
  ];
  return new Mesh().quad(
    corners.map((point) => fromPlan(point, level)),
    UP,
    UNPAINTED,
    'water',
  );
}
