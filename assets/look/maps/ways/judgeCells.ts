import { DEPTH_SCALE, HEIGHT_SCALE } from '../geometry/camera';
import type { Vec2 } from '../geometry/math';
import type { Renderer } from '../render/Renderer';
import { CELL_SIZE, CellGrid, COVERED, FREE } from './CellGrid';

/** Map pixels from one sample to the next. */
const SPACING = 4;
const PER_CELL = CELL_SIZE / SPACING;
/** Rectangles of samples, counted from the spot where the figure stands: left, top, right, bottom. */
type Patch = readonly [number, number, number, number];
const CELL: Patch = [-4, -4, 4, 4];
const FEET: Patch = [-2, -2, 2, 2];
const BODY: Patch = [-4, -24, 4, -1];

/**
 * Takes the cells from the drawn world itself, so that picture and grid cannot disagree. On an awkward cell only the
 * feet would vanish behind a rail or bush, and the figure would seem to stand on it.
 */
export function judgeCells(renderer: Renderer, [width, height]: Vec2): { grid: CellGrid; awkward: Set<number> } {
  const columns = width / SPACING;
  // A figure stands on the top-left corner of its cell, so the ground round that corner is what counts.
  const { floors, standing } = renderer.survey(
    [-CELL_SIZE / 2, -CELL_SIZE / 2, width, height],
    [columns, height / SPACING],
  );
  const isFloor = (sample: number) => floors[sample * 4 + 2] > 0.5;
  const isObstacle = (sample: number) => standing[sample * 4 + 2] < -0.5;
  const grid = new CellGrid(width / CELL_SIZE, height / CELL_SIZE);
  const awkward = new Set<number>();

  for (let index = 0; index < grid.values.length; index++) {
    const [x, y] = grid.cellOf(index).map((cell) => (cell + 0.5) * PER_CELL);
    const spot = y * columns + x;
    const share = ([left, top, right, bottom]: Patch, holds: (sample: number, up: number) => boolean) => {
      const first = Math.max(top, -y);
      let count = 0;
      for (let v = first; v < bottom; v++)
        for (let u = left; u < right; u++) if (holds(spot + v * columns + u, -v)) count++;
      return count / ((right - left) * (bottom - first));
    };
    const hidesBody = (sample: number, up: number) =>
      isObstacle(sample) && standing[sample * 4] > floors[spot * 4] + (up * SPACING * DEPTH_SCALE) / HEIGHT_SCALE + 10;

    if (share(CELL, isFloor) < 0.58 || share(FEET, isFloor) < 2 / 3) continue;
    grid.values[index] = share(BODY, hidesBody) > 0.34 ? COVERED : FREE;
    if (grid.values[index] === FREE && share(FEET, isObstacle) > 0.5) awkward.add(index);
  }
  return { grid, awkward };
}
