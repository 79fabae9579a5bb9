/*
 * Sweeps the ground twice in jittered steps, first for crags and then for grass, and lets the
 * heights around each spot decide whether anything is put there. The land itself is only read.
 * Both sweeps draw on `world.random`, so an added or dropped draw changes whatever is placed later
 * from the same seed.
 */
import { jitter, TAU } from '../geometry/math';
import { thing } from '../things/catalogue';
import { MARGIN } from './Grid';
import type { Land } from './Land';
import type { World } from './World';

const LEAST_CLIFF = 34;

/** Standing stones along every drop, with grass hanging over the lip. */
export function dressCliffs(world: World): void {
  sweep(world, 30, 21, (x, y) => standCrag(world, x + jitter(world.random, 18), y + jitter(world.random, 10)));
  sweep(world, 9, 8, (x, y) => hangGrass(world, x + world.random() * 8, y + world.random() * 7));
}

function sweep(world: World, stepX: number, stepY: number, visit: (x: number, y: number) => void): void {
  const [width, height] = world.plan.size;
  const side = MARGIN.side - 10;
  for (let y = -MARGIN.top; y < height + MARGIN.bottom - 20; y += stepY) {
    for (let x = -side; x < width + side; x += stepX) visit(x, y);
  }
}

/** The lowest ground round a point, the drop to it, and the direction downhill. */
function relief(land: Land, x: number, y: number) {
  let [low, high, downX, downY] = [Infinity, -Infinity, 0, 0];
  for (let i = 0; i < 8; i++) {
    const [cos, sin] = [Math.cos((i / 8) * TAU), Math.sin((i / 8) * TAU)];
    const height = land.heightAt(x + cos * 20, y + sin * 13);
    low = Math.min(low, height);
    high = Math.max(high, height);
    // Each direction is pushed away in proportion to its height, so level ground cancels out: a
    // height of 100 on the left alone adds 100 towards the right.
    downX -= cos * height;
    downY -= sin * height;
  }
  const length = Math.hypot(downX, downY) || 1;
  return { low, drop: high - low, downX: downX / length, downY: downY / length };
}

function standCrag(world: World, x: number, y: number): void {
  const { random } = world;
  const { low, drop, downX, downY } = relief(world.land, x, y);
  if (drop < LEAST_CLIFF || world.isKeptClear(x, y)) return;
  const isStump = random() < 0.25;
  // For a drop of 40, a full crag is scaled to between 48 and 54 in height and a stump to between
  // 29 and 43. Stumps also stand further out from the cliff.
  const share = isStump ? 0.6 + random() * 0.3 : 1 + random() * 0.12;
  const [outX, outY] = isStump ? [14, 9] : [3, 1];
  world.put(
    thing('crag', [x + downX * outX, y + downY * outY], {
      turn: jitter(random, 50),
      size: [27 + random() * 16, (drop + 8) * share, 24 + random() * 8],
      level: low - 6,
    }),
  );
  if (random() < 0.12 && downY > 0) {
    const bush = world.plan.mood.cliffBush ?? 'bush';
    world.put(thing(bush, [x + downX * 26, y + downY * 20], { turn: random() * 360, size: 0.7 + random() * 0.4 }));
  }
}

function hangGrass(world: World, x: number, y: number): void {
  const { land, random } = world;
  const height = land.heightAt(x, y);
  // Only the front and the sides count as a drop, and the ground behind must be nearly level. This
  // picks the brink itself and passes over the slope below it.
  const drop = height - Math.min(land.heightAt(x, y + 11), land.heightAt(x - 15, y), land.heightAt(x + 15, y));
  const isLip = drop > 26 && Math.abs(height - land.heightAt(x, y - 13)) < 9;
  if (!isLip || world.isKeptClear(x, y, -12)) return;
  world.put(
    thing(world.plan.mood.cliffGrass ?? 'lip', [x, y], { turn: jitter(random, 30), size: 0.8 + random() * 0.6 }),
  );
}
