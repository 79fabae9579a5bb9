/** A town on a diagonal grid: market square, temple, tea house and canal, with rows of houses round them. */
import { diagonalGrid, type Point } from '../geometry/camera';
import { BOTH_SIDES, jitter, pick, seededRandom } from '../geometry/math';
import { mapRecipe } from '../mapRecipe';
import { type Thing, thing } from '../things/catalogue';
import { MARKET_DAY } from '../world/moods';
import { steps } from './sketching';

/** From one corner to the other on the grid. */
type Area = readonly [a0: number, b0: number, a1: number, b1: number];

/**
 * Places in the town are pairs on this grid, counted from the crossing of the two main streets at
 * (0, 0).
 */
const at = diagonalGrid([2048, 1560]);
/**
 * Houses, gardens and canal trees all draw from this one sequence. One more draw, or another order
 * of calls, changes whatever is drawn after it.
 */
const random = seededRandom(12);

/**
 * The main streets are 260 wide. The kerb stalls and the lantern poles take their distance from
 * this too.
 */
const HALF_STREET = 130;
/**
 * Longer than the rows of houses reach, which end at 3212 either way.
 */
const ENDLESS = 4000;
/**
 * All of these are paved with brick. The two main streets must stay first, because the list below
 * takes them over with `slice(0, 2)`.
 */
const STREETS_AND_SQUARES: Area[] = [
  [-ENDLESS, -HALF_STREET, ENDLESS, HALF_STREET],
  [-HALF_STREET, -ENDLESS, HALF_STREET, ENDLESS],
  [-500, -500, 500, 500],
  [-1200, -1200, -440, -440],
  [340, -540, 1010, -330],
  [1080, -ENDLESS, 1190, ENDLESS],
];
/**
 * Wider than the paving where something stands beside it: the temple's area takes in its walls at
 * -1270 and -350, and the last strip holds quay, water and both rails. Each area needs its smaller
 * values first, or the test for building land lets houses through.
 */
const KEPT_FREE_OF_HOUSES: Area[] = [
  ...STREETS_AND_SQUARES.slice(0, 2),
  [-520, -520, 520, 520],
  [-1330, -1330, -330, -330],
  [330, -1010, 1100, -330],
  [-1100, 420, -420, 1000],
  [1080, -ENDLESS, 1540, ENDLESS],
];
/**
 * Seventeen rows, 390 apart and pushed out by 92 on either side: row 1 lies at 482, row -1 at
 * -482. Row 0 lies at 92, within the main street, so it gets no houses, but its lane is still
 * paved.
 */
const ROWS = steps(-8, 9, 1).map((row) => row * 390 + (row < 0 ? -92 : 92));
/**
 * The stalls count through these with `% 4`, so that number has to follow the length of the list.
 */
const SHOP_COLOURS = ['#c8402f', '#2b6f9a', '#3f8a5c', '#c98a2a'];

/**
 * The corners go round the rectangle in order; swapping two of them would cross the outline over
 * itself.
 */
const area = ([a0, b0, a1, b1]: Area) => ({
  straight: true,
  outline: [at(a0, b0), at(a1, b0), at(a1, b1), at(a0, b1)],
});

/**
 * A plot reaches 152 to either side of its middle and 112 before and behind it, and must lie
 * wholly beyond one edge of each kept area. At b 482, a -506 fails, as its plot ends at -354
 * inside the square, while 766 passes, starting at 614. Plots somewhat outside the picture count
 * as well, so that the town doesn't stop at its edge.
 */
function isBuildingLand(a: number, b: number): boolean {
  const [x, y] = at(a, b);
  const inPicture = x >= -250 && x <= 4350 && y >= -60 && y <= 3500;
  return (
    inPicture &&
    KEPT_FREE_OF_HOUSES.every(([a0, b0, a1, b1]) => a + 152 < a0 || a - 152 > a1 || b + 112 < b0 || b - 112 > b1)
  );
}

/**
 * Takes three draws whatever comes up: tiles, posts, cloth. The banner at b + 135 stands just
 * inside the lane, which begins at b + 128.
 */
function inn(a: number, b: number): Thing[] {
  const shape = { modest: true, floors: 2, halfWidth: 74, halfDepth: 42, bays: 3, storeyHeight: 54 };
  const tiles = pick(random, ['teal', 'green', 'blue', 'grey'] as const);
  const posts = pick(random, ['#8a4a2c', '#b8382c']);
  return [
    thing('hall', at(a, b + 10), { ...shape, tiles, posts, turn: -45, size: 0.86 }),
    thing('banner', at(a - 120, b + 135), { cloth: pick(random, SHOP_COLOURS), size: 0.8 }),
  ];
}

/**
 * The number of draws varies with the sign and the clutter, so a change of odds here also alters
 * the plots that follow. Grey fills four of the seven roof entries, which weights the choice
 * towards it.
 */
function home(a: number, b: number): Thing[] {
  const house = thing('house', at(a, b), {
    tiles: pick(random, ['grey', 'grey', 'teal', 'grey', 'blue', 'grey', 'green'] as const),
    sign: random() < 0.5 ? pick(random, SHOP_COLOURS) : undefined,
    halfWidth: pick(random, [76, 86]),
    turn: -45,
  });
  // Each front corner has its own chance of 0.42. The offset of 118 clears the house, whose half
  // width is 86 at most.
  const clutter = BOTH_SIDES.flatMap((side) => {
    if (random() >= 0.42) return [];
    const kind = pick(random, ['jars', 'crates', 'bloom', 'jars', 'azalea'] as const);
    return thing(kind, at(a + side * 118, b + 118), { turn: random() * 60, size: 0.85 });
  });
  return [house, ...clutter];
}

/**
 * Takes a point of the picture, already through `at`, so these offsets run along the picture's
 * axes and not along the grid.
 */
const garden = ([x, y]: Point) => [
  thing(pick(random, ['peach', 'willow', 'green', 'plum', 'gold'] as const), [x - 50, y], { turn: random() * 360 }),
  thing(pick(random, ['peach', 'green', 'bamboo'] as const), [x + 60, y + 22], { turn: random() * 360, size: 0.85 }),
  thing('bloom', [x, y + 60]),
  thing('azalea', [x + 70, y + 70]),
];

function quarters(): { buildings: Thing[]; gardens: Point[] } {
  const buildings: Thing[] = [];
  const gardens: Point[] = [];
  for (const b of ROWS) {
    // Columns run from -2732 to 2992. At 318 apart they leave 14 between plots of 304.
    for (const a of steps(-2732, 3000, 318).filter((a) => isBuildingLand(a, b))) {
      // One draw settles the plot: below 0.17 a garden, below 0.36 an inn, otherwise a home.
      const lot = random();
      if (lot < 0.17) gardens.push(at(a, b));
      else if (lot < 0.36) buildings.push(...inn(a, b));
      else buildings.push(...home(a + jitter(random, 30), b + random() * 50 - 30));
      // The same draw decides on the tree. Above 0.7 the plot is a home for certain, so gardens
      // and inns get none.
      if (lot <= 0.7) continue;
      const tree = pick(random, ['peach', 'green', 'willow', 'plum'] as const);
      buildings.push(thing(tree, at(a + 150, b - 120), { turn: random() * 70, size: 0.85 }));
    }
  }
  return { buildings, gardens };
}

const FRUIT = ['#e0483a', '#f6d04e', '#9ccc4a'];
const SWEETS = ['#f08a2a', '#c86ad0', '#fff0d0', '#9ccc4a'];
/**
 * Gives -110, which is 20 inside the edge of a main street.
 */
const KERB = 20 - HALF_STREET;

/**
 * The kerb stalls skip the stretch from 760 to 1750 along the first street, where the canal bridge
 * lies. The second street starts one colour later, so the two don't run through the same order.
 */
const market = [
  thing('stall', at(-359, -250), { turn: 45, cloth: '#d8463a', goods: SWEETS, seed: 1 }),
  thing('stall', at(-62, -364), { turn: -45, cloth: '#2f86a8', goods: FRUIT, seed: 2 }),
  thing('stall', at(-364, 62), { turn: 45, cloth: '#3f9a68', goods: SWEETS, seed: 3 }),
  thing('stall', at(291, -364), { turn: -45, cloth: '#d99a2a', goods: FRUIT, seed: 4 }),
  thing('stall', at(354, 260), { turn: -45, cloth: '#8a5ab8', goods: SWEETS, seed: 5 }),
  thing('stall', at(62, 364), { turn: -45, cloth: '#d8463a', goods: FRUIT, seed: 6 }),
  ...[-1750, -1350, -950, 760, 1750, 2150].map((a, i) =>
    thing('stall', at(a, KERB), { turn: -45, cloth: SHOP_COLOURS[i % 4], seed: i + 2 }),
  ),
  ...[-1700, -1250, 720, 1150, 1600].map((b, i) =>
    thing('stall', at(KERB, b), { turn: 45, cloth: SHOP_COLOURS[(i + 1) % 4], seed: i + 3 }),
  ),
  thing('well', at(0, 0), { turn: 45 }),
  thing('jars', at(-300, -430), { turn: 20 }),
  thing('crates', at(-440, -120), { turn: 45 }),
  thing('cart', at(430, 40), { turn: 20 }),
  thing('crates', at(180, 450), { turn: 10 }),
  thing('jars', at(440, 340), { turn: 10 }),
  thing('cart', at(-1500, 70), { turn: 60 }),
  thing('cart', at(60, 1350), { turn: 10 }),
];

/**
 * Hall, censer and gate keep close to the line where a equals b, and the lions mirror each other
 * across it. The gate stands at the corner that the walls in the recipe leave open.
 */
const temple = [
  thing('hall', at(-900, -880), { floors: 2, halfWidth: 130 }),
  thing('censer', at(-640, -620)),
  thing('gate', at(-470, -470)),
  thing('lion', at(-580, -400)),
  thing('lion', at(-400, -580)),
  thing('stele', at(-930, -460), { turn: 30 }),
  thing('peach', at(-1220, -700)),
  thing('peach', at(-700, -1220), { turn: 90 }),
  thing('pine', at(-1210, -480)),
  thing('pine', at(-480, -1210), { turn: 50 }),
];

/**
 * The tables stand on the paved strip from 340 to 1010; the hall is behind it, on ground kept free
 * of houses.
 */
const teaHouse = [
  thing('hall', at(780, -740), {
    turn: -45,
    floors: 2,
    tiles: 'green',
    halfWidth: 100,
    halfDepth: 60,
    posts: '#8a4a2c',
  }),
  thing('teaTable', at(500, -440)),
  thing('teaTable', at(680, -430), { turn: 30 }),
  thing('teaTable', at(860, -440), { turn: 60 }),
  thing('banner', at(400, -560), { cloth: '#3f8a5c' }),
  thing('banner', at(1010, -470), { cloth: '#3f8a5c' }),
  thing('willow', at(1040, -600)),
];

/**
 * The stone path in the recipe ends at the pavilion's place, so the two must move together.
 */
const park = [
  thing('pavilion', at(-760, 700), { turn: 45, tiles: 'blue' }),
  thing('peach', at(-980, 560)),
  thing('peach', at(-560, 860), { turn: 60 }),
  thing('willow', at(-960, 880)),
  thing('plum', at(-540, 520)),
];

/**
 * Near the middle of the canal, 2 above its water level of -16.
 */
const boats = [at(1310, -700), at(1330, 900)].map((place) => thing('boat', place, { turn: 45, level: -14 }));

/**
 * Steps -150 and 250 drop out, which keeps the crossing and the market square clear.
 */
const streetLights = steps(-2150, 2700, 400)
  .filter((along) => along < -330 || along > 630)
  .flatMap((along) => {
    // The canal cuts just one of the two streets. Step 1450 therefore loses its pole on that
    // street and keeps the one on the other.
    const inCanal = along > 1200 && along < 1720;
    const acrossCanal = inCanal ? [] : [thing('lanternPole', at(along, HALF_STREET - 8), { turn: -45 })];
    return [...acrossCanal, thing('lanternPole', at(HALF_STREET - 8, along), { turn: 45 })];
  });

/**
 * A function, so that its draws come when the recipe calls it, after houses and gardens. As a
 * plain list it would draw first and change them all. The filter drops the tree at -100, which
 * would stand in the main street.
 */
const canalTrees = () =>
  steps(-2200, 2600, 420)
    .filter((b) => Math.abs(b) > 260)
    .map((b) =>
      thing(pick(random, ['willow', 'peach', 'willow', 'green'] as const), at(1150, b + random() * 60), {
        turn: random() * 360,
        size: 0.9,
      }),
    );

/**
 * Both rails stand 15 outside the water. Their gaps fit the bridges: 140 wide round -1290 and
 * 1240, and 260 at the main street. A bridge that moves needs its gap moved too.
 */
const canalRails = [1205, 1435].flatMap((a) =>
  [
    [-2600, -1360],
    [-1220, -130],
    [130, 1170],
    [1310, 2600],
  ].map(([from, to]) => ({ from: at(a, from), to: at(a, to) })),
);

/**
 * Runs before the recipe is built, so houses take the first draws and the gardens it returns are
 * planted afterwards.
 */
const { buildings, gardens } = quarters();
/**
 * A lane begins 16 in front of a plot and is 104 wide, ending 46 short of the next row's plots.
 */
const lanes = ROWS.map((b): Area => [-ENDLESS, b + 128, ENDLESS, b + 232]);

/**
 * The order within `things` matters for the draws: `garden` comes before `canalTrees`. The temple
 * walls stop at -700 on both sides of the near corner, which leaves the way in through the gate.
 */
export default [
  mapRecipe(1002, {
    size: [4096, 3072],
    seed: 21,
    mood: MARKET_DAY,
    grain: 45,
    start: at(0, 150),
    walk: [at(-1900, 30), at(-700, 30), at(-180, 20), at(-120, 180), at(20, 700), at(30, 1500)],
    waters: [{ level: -16, depth: 40, ...area([1220, -ENDLESS, 1420, ENDLESS]) }],
    roads: [
      ...[...lanes, ...STREETS_AND_SQUARES].map((paved) => ({ paving: 'brick' as const, ...area(paved) })),
      { paving: 'stone', width: 90, line: [at(-130, 620), at(-500, 640), at(-760, 700)] },
    ],
    bridges: [
      { from: at(1190, 0), to: at(1450, 0), width: 230, rise: 26 },
      { from: at(1190, 1240), to: at(1450, 1240), width: 110, rise: 34 },
      { from: at(1190, -1290), to: at(1450, -1290), width: 110, rise: 34 },
    ],
    things: [
      buildings,
      market,
      temple,
      teaHouse,
      park,
      boats,
      streetLights,
      gardens.flatMap(garden),
      canalTrees(),
    ].flat(),
    barriers: [
      { wall: {}, from: at(-1270, -1270), to: at(-380, -1270) },
      { wall: {}, from: at(-1270, -1270), to: at(-1270, -380) },
      { wall: {}, from: at(-1270, -350), to: at(-700, -350) },
      { wall: {}, from: at(-350, -1270), to: at(-350, -700) },
      ...canalRails,
    ],
  }),
];
