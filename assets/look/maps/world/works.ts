/*
 * Turns a plan's stairs, bridges, falls and barriers into things placed in the world. Where a work
 * spans two points, course supplies its length, its turn and the points between. Stairs also
 * record footprints and falls add lamps, so a builder may change more of the world than its
 * things.
 */
import { DEPTH_SCALE, fromPlan, type Point } from '../geometry/camera';
import { add, BOTH_SIDES, DEGREE, mix } from '../geometry/math';
import { thing } from '../things/catalogue';
import type { World } from './World';

const BARRIER_STRETCH = 160;

/** The way from one point to another over the ground; `turn` lays a thing's x axis along it. */
function course(from: Point, to: Point) {
  // Depth is divided by DEPTH_SCALE before measuring, so length and turn hold on the ground, while
  // along mixes the undivided points and stays in plan coordinates.
  const [dx, dz] = [to[0] - from[0], (to[1] - from[1]) / DEPTH_SCALE];
  return {
    length: Math.hypot(dx, dz),
    turn: -Math.atan2(dz, dx) / DEGREE,
    along: (t: number): Point => [mix(from[0], to[0], t), mix(from[1], to[1], t)],
  };
}

export function buildStairs(world: World): void {
  for (const { top, bottom, width, high, low } of world.land.stairs) {
    const way = course(top, bottom);
    // A flight's width lies on its x axis, across the way, hence the quarter turn added to a
    // course that lays x along it.
    const flight = {
      width,
      height: Math.round(high - low),
      run: Math.round(way.length),
      turn: way.turn + 90,
      level: low,
    };
    world.put(thing('stairs', top, flight));
    world.put(thing('stairCheeks', top, flight));
    // At width 100 and side 1 the cheek is centred at x = 60 and 22 wide, so it overlaps the
    // flight's edge by 1.
    const cheeks = BOTH_SIDES.map((side) => ({ x: side * (width / 2 + 10), width: 22, depth: way.length + 20 }));
    world.footprints.add({ foot: cheeks, at: way.along(0.5), turn: flight.turn * DEGREE, scale: 1 });
  }
}

export function buildBridges(world: World): void {
  for (const { from, to, width, rise } of world.plan.bridges ?? []) {
    const { length, turn, along } = course(from, to);
    const span = {
      length: Math.round(length),
      width,
      rise,
      turn,
      level: (world.levelAt(from) + world.levelAt(to)) / 2,
    };
    world.put(thing('bridge', along(0.5), span));
    world.put(thing('bridgeRails', along(0.5), span));
  }
}

export function pourFalls(world: World): void {
  for (const { at, width, height, level } of world.plan.falls ?? []) {
    world.put(thing('waterfall', at, { width, height, level }));
    for (const side of [-0.3, 0, 0.3]) {
      const position = add(fromPlan(at, level), [side * width, 8, 26]);
      world.lamps.push({ position, reach: 120, colour: '#c8e8e8', strength: 0.38 });
    }
  }
}

export function buildBarriers(world: World): void {
  for (const { from, to, wall } of world.plan.barriers ?? []) {
    const { length, turn, along } = course(from, to);
    // A length of 400 gives round(2.5) = 3 stretches of 133.3, centred at 1/6, 1/2 and 5/6. The
    // minimum of 1 keeps a short barrier from vanishing and the division below from meeting zero.
    const count = Math.max(1, Math.round(length / BARRIER_STRETCH));
    const stretch = { turn, length: length / count };
    for (let i = 0; i < count; i++) {
      const at = along((i + 0.5) / count);
      world.put(wall ? thing('wall', at, { ...wall, ...stretch }) : thing('fence', at, stretch));
    }
  }
}
