/*
 * Scatters plants by drawing random spots and skipping those that do not suit. The number of tries
 * is fixed beforehand, so crowded ground simply ends up with fewer plants and the loops always
 * end. What `world.put` adds to the footprints is seen by later checks, so the order of calls
 * decides which plants give way.
 */
import type { Point } from '../geometry/camera';
import { clamp, jitter, mix, noise, type Vec3 } from '../geometry/math';
import { thing } from '../things/catalogue';
import { MARGIN } from './Grid';
import type { Wood } from './Plan';
import type { World } from './World';

/** Whether the crown of a tree standing here would lie over a road in the picture. */
function hidesRoad({ land }: World, x: number, y: number): boolean {
  return [60, 120, 180, 240].some((up) => land.roadAt(land.grid.indexAt(x, y - up)) > 0.3);
}

/**
 * Dividing by `squash` turns the free space into a flat ellipse: a gap of 122 at 0.72 keeps 122
 * clear sideways but only about 88 up and down.
 */
const crowds = (trees: readonly Point[], x: number, y: number, gap: number, squash: number) =>
  trees.some((tree) => Math.hypot(tree[0] - x, (tree[1] - y) / squash) < gap);

export function plantWood(
  world: World,
  { outline, trees, gap = 122, undergrowth = { bush: 3, bloom: 1 }, thick }: Wood,
): void {
  const { random } = world;
  const { grid } = world.land;
  const cover = grid.cover([{ outline }], { fray: 9 });
  const fertile = (x: number, y: number) => cover[grid.indexAt(x, y)] > 0.5 && world.isSoil(x, y);
  const [[left, right], [top, bottom]] = [0, 1].map((axis) => {
    const values = outline.map((point) => point[axis]);
    return [Math.min(...values) - 30, Math.max(...values) + 30];
  });
  // Holds this wood's trees only. Those of other woods or of the grove can keep a tree away only
  // through their footprints.
  const planted: Point[] = [];
  // Nine tries for each square of `gap` by `gap`: a box of 488 by 244 holds 8 such squares at a
  // gap of 122 and gets 72 tries.
  const tries = (((right - left) * (bottom - top)) / gap ** 2) * 9;
  for (let i = 0; i < tries; i++) {
    const [x, y] = [mix(left, right, random()), mix(top, bottom, random())];
    if (!fertile(x, y) || world.isKeptClear(x, y, 30) || (hidesRoad(world, x, y) && random() < 0.9)) continue;
    if (crowds(planted, x, y, gap, 0.72) || world.footprints.touch(x, y, 34)) continue;
    planted.push([x, y]);
    const size = 0.86 + random() * 0.34;
    const kind = world.choose(trees);
    const turn = random() * 360;
    const tint: Vec3 = [0.94 + random() * 0.1, 0.95 + random() * 0.08, 0.94 + random() * 0.1];
    world.put(thing(kind, [x, y], { turn, size, tint }));
    for (let shrub = 0; shrub < 2; shrub++) {
      // Shrubs lie mostly in front of the trunk: at a gap of 122, from about 15 above it to 59
      // below.
      const at: Point = [x + jitter(random, gap), y + (random() - 0.2) * gap * 0.6];
      if (!fertile(...at)) continue;
      // Being passable keeps undergrowth out of the footprints, so it blocks neither figures nor
      // the trees still to come. The shrubs of `plantGrove` do not have this.
      world.put(
        thing(world.choose(undergrowth), at, { turn: random() * 360, size: 0.7 + random() * 0.5, passable: true }),
      );
    }
  }
  if (thick) world.addThicket(cover);
}

export function plantGrove(world: World): void {
  const { random, land, plan } = world;
  if (!plan.grove) return;
  const { trees, gap = 240, threshold = 0.42, undergrowth = { bush: 2, bloom: 1, boulder: 1, azalea: 1 } } = plan.grove;
  const [width, height] = plan.size;
  const planted: Point[] = [];
  for (let i = 0; i < (width * height) / 9000; i++) {
    // Spots reach below the picture, because high ground there shows further up than it lies.
    const [x, y] = [random() * width, random() * (height + 260)];
    if (noise(x / 420, y / 300, 33) < threshold || !world.isSoil(x, y) || world.isKeptClear(x, y, 40)) continue;
    if (land.paved.dirt[land.grid.indexAt(x, y + 40)] > 0.1 || (hidesRoad(world, x, y) && random() < 0.85)) continue;
    if (world.footprints.touch(x, y, 90) || crowds(planted, x, y, gap, 0.7)) continue;
    planted.push([x, y]);
    world.put(thing(world.choose(trees), [x, y], { turn: random() * 360, size: 0.85 + random() * 0.35 }));
    for (let shrub = 0; shrub < 3; shrub++) {
      const at: Point = [x + jitter(random, 150), y + (random() - 0.3) * 80];
      if (!world.isSoil(...at)) continue;
      world.put(thing(world.choose(undergrowth), at, { turn: random() * 360, size: 0.6 + random() * 0.5 }));
    }
  }
}

/** Small plants grow in drifts and along the edges of roads and waters: an even scatter looks like noise. */
export function sowSmallPlants(world: World): void {
  const { random, land } = world;
  const { size, plantSpacing = 620, mood } = world.plan;
  const { dirt, stone, brick } = land.paved;
  const depth = size[1] + MARGIN.bottom;
  for (let i = 0; i < (size[0] * depth) / plantSpacing; i++) {
    const [x, y] = [random() * size[0], random() * (depth - 40) - 20];
    const index = land.grid.indexAt(x, y);
    const atEdge = dirt[index] > 0.02 || stone[index] > 0.01 || brick[index] > 0.01 || land.wet[index] > 0.02;
    const drift = clamp((noise(x / 150, y / 100, 21) - 0.42) / 0.22);
    // Noise of 0.53 gives a drift of 0.5 and so a chance of 0.435, against 0.95 along an edge.
    // `isSoil` still has the last word, so plants line a road without growing on its middle.
    if (random() > (atEdge ? 0.95 : drift * 0.75 + 0.06) || !world.isSoil(x, y)) continue;
    if (world.footprints.touch(x, y, 0) && random() < 0.7) continue;
    world.put(thing(world.choose(mood.plants), [x, y], { turn: jitter(random, 40), size: 0.75 + random() * 0.6 }));
  }
}

export function floatLotus(world: World): void {
  const { random, land } = world;
  const [width, height] = world.plan.size;
  for (let i = 0; i < (width * height) / 30000; i++) {
    const [x, y] = [random() * width, random() * (height + 200)];
    const index = land.grid.indexAt(x, y);
    const shallow = land.wet[index] > 0.75 && land.wet[index] < 0.985;
    if (!shallow || noise(x / 240, y / 170, 8) <= 0.52) continue;
    // Numbers count from 1, hence the step back; ground this wet always has one, since `digBed`
    // writes both together. Without `level`, `put` would take the height of the ground, which
    // under water is the bed, and the lotus would sink.
    const { level } = land.waters[land.waterNumbers[index] - 1];
    world.put(thing('lotus', [x, y], { turn: random() * 360, size: 0.8 + random() * 0.4, level }));
  }
}
