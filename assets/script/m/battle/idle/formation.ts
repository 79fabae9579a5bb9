import { distance, type Vec2, v2 } from '#engine';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { CellValue, MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { isClearing } from '#m/map/units/cells';

export const MET_SLOT = 3;
export const LEADER_SLOT = 8;
/** The order in which the met monster's companions take their slots: 1 to 5 in front, 6 to 10 behind. */
export const FILL_ORDER = [LEADER_SLOT, 2, 4, 7, 9, 1, 5, 6, 10];

const RANK_SIZE = 5;
/** How far a fighter may step aside, in cells, and how close to another it may then stand, in pixels. */
const ASIDE = { cells: 7, elbowRoom: 95 };

/** In pixels of stepping aside: a spot on an edge, and one so far from its side's first that the lobby's buttons cover it. */
const DRAWBACK = { edge: 100, farFrom: 150, perPixel: 2 };

/** Unit steps, y up: along a rank, and from the front rank to the back. */
export interface Axes {
  line: Vec2;
  back: Vec2;
}

export function axesFor(facing: number): Axes {
  if (facing < ACTION_DIRECT.RIGHT) return { line: v2(-1, 1), back: v2(-1, -1) };
  if (facing < ACTION_DIRECT.DOWN) return { line: v2(1, 1), back: v2(-1, 1) };
  if (facing < ACTION_DIRECT.LEFT) return { line: v2(1, -1), back: v2(1, 1) };
  return { line: v2(-1, -1), back: v2(1, -1) };
}

/** How to stand to look a monster of this facing in the eye. */
export function opposite(facing: number): ACTION_DIRECT {
  const { LEFT_UP, LEFT_DOWN, RIGHT_UP, RIGHT_DOWN } = ACTION_DIRECT;
  const facings: Record<number, ACTION_DIRECT | undefined> = {
    [LEFT_UP]: RIGHT_DOWN,
    [LEFT_DOWN]: RIGHT_UP,
    [RIGHT_UP]: LEFT_DOWN,
  };
  return facings[facing] ?? LEFT_UP;
}

/** So many places from a point, along the rank and backwards. */
export function placeFrom(origin: Vec2, { line, back }: Axes, along: number, behind: number): Vec2 {
  const { space } = MapCfg.I;
  return v2(
    origin.x + (line.x * along + back.x * behind) * space,
    origin.y + (line.y * along + back.y * behind) * space,
  );
}

export function placeOfSlot(met: Vec2, axes: Axes, slot: number): Vec2 {
  return slot > RANK_SIZE ? placeFrom(met, axes, LEADER_SLOT - slot, 1) : placeFrom(met, axes, MET_SLOT - slot, 0);
}

/** The place itself, unless that is in a lake or behind a tree: then the nearest open ground that nobody has taken. */
export function onGround(place: Vec2, taken: readonly Vec2[]): Vec2 {
  const centre = MapMove.I.cellAt(place);
  const hasRoom = (spot: Vec2) => taken.every((other) => distance(other, spot) >= ASIDE.elbowRoom);
  if (isClearing(centre) && hasRoom(place)) return place;
  const steps = Array.from({ length: ASIDE.cells * 2 + 1 }, (_, index) => index - ASIDE.cells);
  const drawback = (cell: Vec2, spot: Vec2) =>
    distance(spot, place) +
    (isClearing(cell) ? 0 : DRAWBACK.edge) +
    Math.max(0, distance(spot, taken[0] ?? place) - DRAWBACK.farFrom) * DRAWBACK.perPixel;
  const [best] = steps
    .flatMap((across) => steps.map((down) => v2(centre.x + across, centre.y + down)))
    .filter((cell) => MapData.I.valueAt(cell) === CellValue.free)
    .map((cell) => ({ cell, spot: MapCfg.I.getPosByCell(cell.x, cell.y) }))
    .filter(({ spot }) => hasRoom(spot))
    .sort((a, b) => drawback(a.cell, a.spot) - drawback(b.cell, b.spot));
  return best?.spot ?? place;
}

/** The followers' places as seen from the role, in the order of their chain: the first in front of it, the rest in pairs. */
export const FOLLOWER_PLACES: readonly [along: number, behind: number][] = [
  [0, 1],
  ...[1, 2].flatMap((step): [number, number][] => [
    [-step, 1],
    [step, 1],
    [-step, 0],
    [step, 0],
  ]),
];
