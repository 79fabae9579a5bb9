/** Lays out the domain's maps: four quarters alike, one for each camp, so that none has better land. */
import { blockOf, type MapCell } from '#s/m/newAct/shenYu/main/domainMap';
import { Barren, GridType, isLand, Obstacle } from '#s/m/newAct/shenYu/main/mapTiles';

/** Counted from the middle of the map, in the first camp's quarter. */
type Place = readonly [x: number, y: number];

export interface MapPlan {
  /** Odd, so that there is a middle cell. */
  size: number;
  seed: number;
  /** How far land reaches along the axes, and towards the four tips. */
  reach: readonly [side: number, tip: number];
  /** The outer radius of each grade of land, the best first. The rest is of the first grade. */
  grades: readonly number[];
  middle?: GridType;
  /** Whose types follow each other by camp. */
  buildings: readonly { first: GridType; side: number; at: Place; same?: boolean }[];
  altars: readonly { type: GridType; at: Place }[];
  /** 0 to 1. */
  woods: number;
  water: number;
  /** One alone, as on the guide's map, is not repeated for each camp. */
  quarters: 1 | 4;
}

export interface PlannedMap {
  size: number;
  camp: number[];
  ground: number[];
  tree: number[];
  building: number[];
  objects: { type: GridType; at: MapCell; side: number }[];
}

const WOODS: Record<number, readonly Obstacle[]> = {
  [GridType.Grass1]: [Obstacle.Pines, Obstacle.Bamboo, Obstacle.Blossoms],
  [GridType.Grass2]: [Obstacle.Blossoms, Obstacle.Bamboo, Obstacle.Pines],
  [GridType.Grass3]: [Obstacle.Maples, Obstacle.Rocks, Obstacle.Pines],
  [GridType.Grass4]: [Obstacle.Rocks, Obstacle.Peak, Obstacle.Maples],
  [GridType.Grass5]: [Obstacle.Crystals, Obstacle.Peak, Obstacle.Rocks],
  [GridType.Grass6]: [Obstacle.Ruins, Obstacle.Crystals, Obstacle.Ruins],
};

const turned = ([x, y]: Place, quarter: number): Place => (quarter ? turned([-y, x], quarter - 1) : [x, y]);

/** The cell of the first quarter that stands for this one. */
function inFirstQuarter(place: Place): Place {
  const [x, y] = place;
  return (x > 0 && y >= 0) || (x === 0 && y === 0) ? place : inFirstQuarter(turned(place, 1));
}

function chance(x: number, y: number, seed: number): number {
  const value = Math.sin(x * 127.1 + y * 311.7 + seed * 74.7) * 43758.5453;
  return value - Math.floor(value);
}

/** Smooth, from 0 to 1, in patches of about `span` cells. */
function patches([x, y]: Place, span: number, seed: number): number {
  const [across, down] = [x / span, y / span];
  const [left, top] = [Math.floor(across), Math.floor(down)];
  const ease = (part: number) => part * part * (3 - 2 * part);
  const [u, v] = [ease(across - left), ease(down - top)];
  const row = (at: number) => chance(left, at, seed) * (1 - u) + chance(left + 1, at, seed) * u;
  return row(top) * (1 - v) + row(top + 1) * v;
}

export function planMap(plan: MapPlan): PlannedMap {
  const { size, seed, reach, grades, quarters } = plan;
  const middle = (size - 1) / 2;
  const indexOf = ({ x, y }: MapCell) => x + y * size;
  const cellAt = ([x, y]: Place): MapCell => ({ x: middle + x, y: middle + y });
  const layer = () => Array<number>(size * size).fill(0);
  const map: PlannedMap = { size, camp: layer(), ground: layer(), tree: layer(), building: layer(), objects: [] };
  /** Where nothing may grow: by block, the ground that a building wants round it. */
  const cleared = new Map<number, GridType | 0>();
  const clear = (from: MapCell, side: number, margin: number, land: GridType | 0 = 0) => {
    for (let x = from.x - margin; x < from.x + side + margin; x++) {
      for (let y = from.y - margin; y < from.y + side + margin; y++) {
        const block = blockOf({ x, y });
        cleared.set(block, land || cleared.get(block) || 0);
      }
    }
  };

  if (plan.middle) {
    const at = cellAt([-1, -1]);
    map.objects.push({ type: plan.middle, at, side: 3 });
    clear(at, 3, 2);
  }
  for (let quarter = 0; quarter < quarters; quarter++) {
    for (const { first, side, at, same } of plan.buildings) {
      const corners = [at, [at[0] + side - 1, at[1] + side - 1] as const].map((corner) =>
        cellAt(turned(corner, quarter)),
      );
      const from = { x: Math.min(corners[0].x, corners[1].x), y: Math.min(corners[0].y, corners[1].y) };
      map.objects.push({ type: same ? first : first + quarter, at: from, side });
      const isCity = first === GridType.Feng || first === GridType.City;
      clear(from, side, isCity ? 3 : 1, isCity ? GridType.Grass1 : 0);
    }
    for (const { type, at } of plan.altars) {
      const cell = cellAt(turned(at, quarter));
      map.building[indexOf(cell)] = type;
      clear(cell, 1, 1);
    }
  }

  for (let index = 0; index < size * size; index++) {
    const cell = { x: index % size, y: Math.floor(index / size) };
    const place: Place = [cell.x - middle, cell.y - middle];
    const own = quarters === 1 ? place : inFirstQuarter(place);
    const [x, y] = place.map(Math.abs);
    const ragged = patches(own, 3, seed) * 2.4;
    if (Math.max(x, y) > reach[0] - ragged || x + y > reach[1] - ragged * 1.4) continue;
    const far = Math.max(0, Math.hypot(x, y) + (patches(own, 4, seed + 5) - 0.5) * 3);
    const grade = grades.findIndex((radius) => far < radius);
    const land = grade < 0 ? GridType.Grass1 : GridType.Grass6 - grade;
    const block = blockOf(cell);
    const isCleared = cleared.has(block);
    map.camp[index] = 1;
    map.ground[index] = cleared.get(block) || land;
    if (isCleared) continue;
    if (patches(own, 3.4, seed + 9) < plan.water) {
      map.ground[index] = land > GridType.Grass4 ? Barren.Lava : Barren.Pond;
    } else if (patches(own, 2.6, seed + 13) * 0.8 + chance(...own, seed) * 0.2 < plan.woods) {
      const kinds = WOODS[land];
      map.tree[index] = kinds[Math.floor(patches(own, 5, seed + 17) * 0.999 * kinds.length)];
    }
  }
  for (const { type, at, side } of map.objects) {
    // Nobody stands on a teleport.
    if (type === GridType.Teleport && side === 1) map.ground[indexOf(at)] = Barren.Pond;
  }
  closeWhatCannotBeReached(map);
  return map;
}

/** Land is taken from the cells beside it, so an enclosed patch would be dead. */
function closeWhatCannotBeReached({ size, ground, tree, objects }: PlannedMap): void {
  const isOpen = (index: number) => isLand(ground[index]) && !tree[index];
  const { at } = objects[0];
  const reached = new Set([at.x + at.y * size]);
  for (const index of reached) {
    for (const next of [index - 1, index + 1, index - size, index + size]) if (isOpen(next)) reached.add(next);
  }
  for (let index = 0; index < ground.length; index++) {
    if (isOpen(index) && !reached.has(index)) tree[index] = Obstacle.Rocks;
  }
}
