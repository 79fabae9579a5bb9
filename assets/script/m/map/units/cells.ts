import { type Vec2, v2 } from '#engine';
import { CellValue, MapData } from '#m/map/MapData';

const STAND_OFF = 2;
/** Where to stand when the side towards the walker is blocked: below, left, right, above. */
const OTHER_SIDES = [v2(0, 1), v2(-1, 0), v2(1, 0), v2(0, -1)];
/** By quarter turns, clockwise on the screen. */
const SIDES = [v2(1, 0), v2(0, 1), v2(-1, 0), v2(0, -1)];
const WANDER = { tries: 30, edgeCells: 10 };
const AROUND = [-1, 0, 1];

const isFree = (cell: Vec2) => MapData.I.valueAt(cell) !== CellValue.blocked;

/**
 * A free cell beside the target, on the walker's side if it can be. Where all are blocked, the last of them: a walk there
 * ends as near to it as it can.
 */
export function standCell(target: Vec2, walker: Vec2): Vec2 {
  const quarters = Math.round(Math.atan2(walker.y - target.y, walker.x - target.x) / (Math.PI / 2));
  const sides = [SIDES[(quarters + SIDES.length) % SIDES.length], ...OTHER_SIDES];
  const cells = sides.map(({ x, y }) => v2(target.x + x * STAND_OFF, target.y + y * STAND_OFF));
  return cells.find(isFree) ?? cells[cells.length - 1];
}

/** A random cell in open ground, inside a box around the centre. Where none turns up, any cell of the box. */
export function wanderCell(centre: Vec2, box: Vec2): Vec2 {
  const scatter = (middle: number, size: number) => Math.floor(middle + (Math.random() - 0.5) * size);
  let cell = centre;
  for (let tries = 0; tries < WANDER.tries; tries++) {
    cell = v2(scatter(centre.x, box.x), scatter(centre.y, box.y));
    if (isOpenGround(cell)) break;
  }
  return cell;
}

/** In plain view and a step away from any shore, wall or crown: a figure is wider than its cell. */
export function isClearing({ x, y }: Vec2): boolean {
  const isInView = (cell: Vec2) => MapData.I.valueAt(cell) === CellValue.free;
  return AROUND.every((across) => AROUND.every((down) => isInView(v2(x + across, y + down))));
}

function isOpenGround({ x, y }: Vec2): boolean {
  const data = MapData.I.currentMapData?.data ?? [];
  const isInside = (at: number, size = 0) => at >= WANDER.edgeCells && at < size - WANDER.edgeCells;
  if (!isInside(x, data.length) || !isInside(y, data[0]?.length)) return false;
  return isClearing({ x, y });
}
