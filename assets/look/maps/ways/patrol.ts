import type { Cell } from '#types/MapFile';

/** A field monster waits this many cells beyond its stop on both axes, in the direction of travel. */
const MONSTER_LEAD = 6;
/** Steps from one stop to the next. */
const GAP = { least: 12, best: 22, most: 40 };
/** Two stops nearer than this would have the role meet the next monster without taking a step. */
const LEAST_DISTANCE = 9;
/** By cell value: blocked, free, covered. */
const MONSTER_PENALTY = [100, 0, 12];
const STOP_PENALTY = [100, 0, 4];
const FIRST_STOP_CHOICES = 12;

type ValueAt = (cell: Cell) => number;

export function monsterSpot(previous: Cell, [x, y]: Cell): Cell {
  return [x + (x > previous[0] ? MONSTER_LEAD : -MONSTER_LEAD), y + (y > previous[1] ? MONSTER_LEAD : -MONSTER_LEAD)];
}

/** Stops along a walk and back, evenly spaced and chosen so that every monster stands in the open. */
export function patrolStops(walk: readonly Cell[], valueAt: ValueAt): Cell[] {
  if (walk.length < GAP.most) return [];
  const rounds = Array.from({ length: FIRST_STOP_CHOICES }, (_, first) => {
    const out = walk.slice(first);
    return cheapestStops([...out, ...out.toReversed().slice(1)], valueAt);
  });
  return rounds.reduce((best, round) => (round.cost < best.cost ? round : best)).stops.slice(0, -1);
}

function cheapestStops(route: readonly Cell[], valueAt: ValueAt): { cost: number; stops: Cell[] } {
  const best = [{ cost: 0, stops: [route[0]] }];
  for (let to = 1; to < route.length; to++) {
    best[to] = { cost: Infinity, stops: [] };
    for (let from = Math.max(0, to - GAP.most); from <= to - GAP.least; from++) {
      const cost = best[from].cost + legCost(route[from], route[to], to - from, valueAt);
      if (cost < best[to].cost) best[to] = { cost, stops: [...best[from].stops, route[to]] };
    }
  }
  return best[route.length - 1];
}

function legCost(from: Cell, to: Cell, steps: number, valueAt: ValueAt): number {
  if (Math.max(Math.abs(to[0] - from[0]), Math.abs(to[1] - from[1])) < LEAST_DISTANCE) return Infinity;
  return ((steps - GAP.best) / 4) ** 2 + MONSTER_PENALTY[valueAt(monsterSpot(from, to))] + STOP_PENALTY[valueAt(to)];
}
