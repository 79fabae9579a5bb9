/*
 * Turns a plan and its drawn world into the walkable grid, start cell and patrol stops of a map
 * file. Plan points become picture pixels at their ground level, then the nearest open cells.
 */
import type { MapFile } from '#types/MapFile';
import { fromPlan, type Point, toPicture } from '../geometry/camera';
import type { Renderer } from '../render/Renderer';
import type { MapPlan } from '../world/Plan';
import type { World } from '../world/World';
import { judgeCells } from './judgeCells';
import { patrolStops } from './patrol';

export function mapFile({ size, start, walk }: MapPlan, world: World, renderer: Renderer): MapFile {
  const { grid, awkward } = judgeCells(renderer, size);
  const cellAt = (point: Point) => grid.nearestOpen(toPicture(fromPlan(point, world.levelAt(point))));
  const startCell = cellAt(start);
  // This must come before the walk is mapped: afterwards the open cells are all joined to the
  // start, which route needs to find a way between marks.
  grid.keepReachable(startCell, awkward);

  const marks = walk.map(cellAt);
  const steps = marks.flatMap((mark, i) => (i === 0 ? [mark] : grid.route(marks[i - 1], mark)));
  return {
    mw: size[0],
    mh: size[1],
    start: grid.cellOf(startCell),
    trace: patrolStops(
      steps.map((index) => grid.cellOf(index)),
      (cell) => grid.valueAt(cell),
    ),
    rows: grid.rows(),
  };
}
