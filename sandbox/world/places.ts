import type { Vec2 } from '#engine';
import type { Terrain } from '#sandbox/features/map';
import { MAP_FILES } from '#table/map';

/** In a map file: free, and behind nothing. */
const OPEN_GROUND = '1';

/** How long the client takes to walk a figure one cell. */
export const MS_PER_CELL = 170;

const reachable = new WeakMap<Terrain, Vec2[]>();

export const cellsApart = (a: Vec2, b: Vec2) => Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));

/** Every cell that can be walked to from the map's start and is in plain sight, with room all round. */
export function roomyCells(terrain: Terrain): Vec2[] {
  const known = reachable.get(terrain);
  if (known) return known;
  const found = new Map([[`${terrain.start.x},${terrain.start.y}`, terrain.start]]);
  for (const cell of found.values()) {
    for (const next of neighbours(cell).filter(terrain.isFree)) found.set(`${next.x},${next.y}`, next);
  }
  const rows = MAP_FILES.get(terrain.map.ResId)?.rows ?? [];
  const isOpen = ({ x, y }: Vec2) => rows[y]?.[x] === OPEN_GROUND;
  const cells = [...found.values()].filter((cell) => [cell, ...neighbours(cell)].every(isOpen));
  reachable.set(terrain, cells);
  return cells;
}

/** So that a place which is written down survives a tree that has been moved onto it. */
export function roomNear(terrain: Terrain, wanted: Vec2): Vec2 {
  const gap = ({ x, y }: Vec2) => Math.hypot(x - wanted.x, y - wanted.y);
  return roomyCells(terrain).reduce((best, cell) => (gap(cell) < gap(best) ? cell : best));
}

function neighbours({ x, y }: Vec2): Vec2[] {
  return [
    { x: x + 1, y },
    { x: x - 1, y },
    { x, y: y + 1 },
    { x, y: y - 1 },
  ];
}
