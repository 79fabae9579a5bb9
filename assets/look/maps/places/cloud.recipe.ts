/** Terraces over a sea of clouds, joined to a maze that grows from the seed. The pagoda stands at its far end. */
import { diagonalGrid, type Point } from '../geometry/camera';
import { BOTH_SIDES, pick, seededRandom } from '../geometry/math';
import { mapRecipe } from '../mapRecipe';
import { type Thing, thing } from '../things/catalogue';
import { HEAVEN } from '../world/moods';
import type { Plan } from '../world/Plan';
import { cloudSea } from './cloudSea';
import { steps } from './sketching';

interface Terrace {
  a: number;
  b: number;
  /** The sides on which a way leaves it, as indexes into `SIDES`. */
  exits: Set<number>;
  /** The terraces from the entrance to this one. */
  way: Terrace[];
}

const SPACING = 620;
const HALF_TERRACE = 200;
const HALF_WAY = 74;
/** The first two face the viewer. */
const SIDES = [
  [1, 0],
  [0, 1],
  [-1, 0],
  [0, -1],
];

const at = diagonalGrid([2048, 1640]);
/**
 * One random sequence runs through the maze, the terraces, the links and finally the cloud sea.
 * Adding, dropping or moving a single draw therefore changes whatever is drawn after it.
 */
const random = seededRandom(5);
const things: Thing[] = [];
const barriers: NonNullable<Plan['barriers']> = [];
const bridges: NonNullable<Plan['bridges']> = [];

const lines = steps(-6 * SPACING, 7 * SPACING, SPACING);
const terraces = lines
  .flatMap((a) => lines.map((b): Terrace => ({ a, b, exits: new Set(), way: [] })))
  .filter(({ a, b }) => {
    const [x, y] = at(a, b);
    // Tests the middle of a terrace, not its edges: 280 stay free at the left and the right of the
    // plan (4096 - 3816), 400 at the top and 192 at the bottom.
    return x > 280 && x < 3816 && y > 400 && y < 2880;
  });

/** Joins every terrace to the maze, depth first, and returns the links in the order in which they were made. */
function growMaze(from: Terrace, way: Terrace[]): { from: Terrace; side: number }[] {
  // An empty `way` marks a terrace that is still outside the maze, so this must be set before the
  // recursion, or a neighbour could lead back here. The way includes the terrace itself: that of
  // the entrance has length 1.
  from.way = [...way, from];
  const links = [];
  for (;;) {
    // Looked up afresh on each round, because the recursion may meanwhile have joined neighbours
    // that were free before. Places without a terrace drop out here. Since a link leads to an
    // unjoined terrace, the maze has no loops.
    const unjoined = SIDES.flatMap(([da, db], side) => {
      const to = terraces.find(({ a, b }) => a === from.a + da * SPACING && b === from.b + db * SPACING);
      return to?.way.length === 0 ? { to, side } : [];
    });
    if (unjoined.length === 0) return links;
    const { to, side } = pick(random, unjoined);
    from.exits.add(side);
    // The opposite side is two places on in `SIDES`: a way out through side 3, [0, -1], comes in
    // through (3 + 2) % 4 = 1, [0, 1].
    to.exits.add((side + 2) % 4);
    links.push({ from, side }, ...growMaze(to, from.way));
  }
}

const entrance = terraces.reduce((nearest, next) => (next.a + next.b > nearest.a + nearest.b ? next : nearest));
const links = growMaze(entrance, []);
/**
 * The longest way wins, and the earlier terrace on a tie. No way leads on from the goal, as the
 * next terrace would then be further still.
 */
const goal = terraces.reduce((furthest, next) => (next.way.length > furthest.way.length ? next : furthest));

/** Places measured from a terrace's middle: outwards through one side, and along that side. */
function through({ a, b }: Terrace, side: number): (out: number, along: number) => Point {
  const [da, db] = SIDES[side];
  return (out, along) => (da ? at(a + da * out, b + along) : at(a + along, b + db * out));
}

function centrepiece(middle: Point, lot: number): Thing {
  if (lot < 0.5) return thing('inlay', middle, { turn: 45, radius: 118, yin: lot < 0.25 ? '#3f8c98' : '#b8862e' });
  // Here the lot lies from 0.5 up to 0.66, so the seed is 1, 2 or 3: a lot of 0.6 gives 30 % 3 = 0
  // and seed 1.
  if (lot < 0.66) return thing('pond', middle, { seed: 1 + (Math.floor(lot * 50) % 3) });
  return lot < 0.8 ? thing('sword', middle, { turn: 20, size: 1.2 }) : thing('lamp', middle, { turn: 45 });
}

function enclose(terrace: Terrace): void {
  const edge = HALF_TERRACE - 6;
  for (const side of SIDES.keys()) {
    // A wall at the front would hide the figures.
    const wall = side > 1 && random() < 0.6 ? ({ tiles: 'blue', plaster: '#f4f0e6', height: 36 } as const) : undefined;
    const place = through(terrace, side);
    // An exit splits the side in two, from -194 to -74 and from 74 to 194, which leaves a gap of
    // 148 for the way. A side without an exit is closed from end to end.
    const stretches = terrace.exits.has(side)
      ? [
          [-edge, -HALF_WAY],
          [HALF_WAY, edge],
        ]
      : [[-edge, edge]];
    barriers.push(...stretches.map(([from, to]) => ({ from: place(edge, from), to: place(edge, to), wall })));
  }
}

function furniture(terrace: Terrace): Thing[] {
  const on = (a: number, b: number) => at(terrace.a + a, terrace.b + b);
  const lot = random();
  if (terrace === goal) return [thing('pagoda', on(-20, -20), { turn: 45, tiles: 'blue', size: 0.8 })];
  const lamps = terrace === entrance ? [thing('lamp', on(-120, 110)), thing('lamp', on(110, -120))] : [];
  if (terrace.exits.size === 1) {
    if (terrace === entrance) return lamps;
    if (lot >= 0.5) return [thing('censer', on(0, 0))];
    return [thing('pavilion', on(-20, -20), { turn: 45, tiles: lot < 0.25 ? 'blue' : 'teal', size: 0.86 })];
  }
  // One lot decides both the tree and its companion, so they are not independent: a peach comes
  // with a lamp and a plum with a crystal, while a pine can have either.
  return [
    ...lamps,
    thing(lot < 0.4 ? 'peach' : lot < 0.7 ? 'pine' : 'plum', on(-130, -130), { turn: random() * 360, size: 0.78 }),
    thing(lot < 0.5 ? 'lamp' : 'crystal', on(128, -128)),
    ...(random() < 0.4 ? [thing('bloom', on(-128, 120), { size: 0.8 })] : []),
    ...(random() < 0.3 ? [thing('lion', on(-60, -140), { turn: 45, size: 0.8 })] : []),
  ];
}

function join(from: Terrace, side: number): void {
  const place = through(from, side);
  const [near, far] = [HALF_TERRACE, SPACING - HALF_TERRACE];
  if (random() < 0.45) {
    // The gap between two terraces runs from 200 to 420. The bridge reaches 8 further at both
    // ends, from 192 to 428, so that it overlaps the terraces.
    bridges.push({ from: place(near - 8, 0), to: place(far + 8, 0), width: HALF_WAY * 2 - 4, rise: 30 });
    return;
  }
  things.push(
    thing('plinth', place(SPACING / 2, 0), {
      turn: side % 2 ? 45 : -45,
      width: far - near,
      depth: HALF_WAY * 2,
      level: -0.4,
    }),
  );
  for (const hand of BOTH_SIDES)
    barriers.push({ from: place(near, hand * (HALF_WAY - 8)), to: place(far, hand * (HALF_WAY - 8)) });
}

for (const terrace of terraces) {
  const middle = at(terrace.a, terrace.b);
  things.push(thing('plinth', middle, { turn: 45, width: HALF_TERRACE * 2, depth: HALF_TERRACE * 2 }));
  if (terrace === entrance) things.push(centrepiece(middle, 0));
  else if (terrace.exits.size > 1) things.push(centrepiece(middle, random()));
  enclose(terrace);
  things.push(...furniture(terrace));
}
for (const { from, side } of links) join(from, side);

export default [
  mapRecipe(1004, {
    size: [4096, 3072],
    seed: 3,
    mood: HEAVEN,
    aloft: true,
    grain: 45,
    start: at(entrance.a, entrance.b),
    walk: goal.way.map(({ a, b }) => at(a, b)),
    things: [...things, ...cloudSea(random, [4200, 3300])],
    barriers,
    bridges,
  }),
];
