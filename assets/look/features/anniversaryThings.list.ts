/*
 * Outlines for the anniversary's large icons: a heart, a cake, a wish tree and a tablet, drawn in
 * a square of about 100 units with y down. Small helpers return single pieces or lists of them,
 * each a shape with its material, bevel and optional finish, and these are put together into a
 * thing. The order of the pieces matters where they overlap, as with icing on a tier.
 */
import { inlay, type MaterialName, type Piece, thing } from '#look/icons/icon';
import { box, circle, ellipse, line, pair } from '#look/interface/paint/shapes';

/**
 * Mirrored about x = 50, so a change on one side needs its twin: 3 on the left answers to 97 on
 * the right.
 */
const HEART =
  'M50 93C20 69 3 51 3 29C3 12 17 4 29 4C39 4 47 10 50 19C53 10 61 4 71 4C83 4 97 12 97 29C97 51 80 69 50 93Z';

export const heart = (body: MaterialName) => thing([HEART, body, 16, { glow: [-0.2, 0.24] }]);

/**
 * base is the height of the surface the candle stands on. The stick reaches 1 below it, so no gap
 * shows, and the flame begins where the stick ends: for base 46 the stick spans 33 to 47 and the
 * flame 24 to 33.
 */
const candle = (x: number, base: number): Piece[] => [
  [box(x - 1.6, base - 13, 3.2, 14, 1), 'red', 1.4],
  [
    `M${x} ${base - 22}C${x + 4} ${base - 17} ${x + 2.6} ${base - 13} ${x} ${base - 13}C${x - 2.6} ${base - 13} ${x - 4} ${base - 17} ${x} ${base - 22}Z`,
    'amber',
    1.6,
  ],
];

/** Icing that runs over the edge of a tier, from its left to its right. */
function icing(left: number, right: number, top: number, drops: readonly number[]): string {
  const width = (right - left) / drops.length;
  // q runs down to the drip's lowest point and t mirrors its curve back up by the same amount.
  // Every drip so ends at the height where it began, and the row ends exactly at the right edge.
  const drips = drops.map((drop) => `q${width * 0.08} ${drop} ${width / 2} ${drop}t${width / 2} ${-drop}`);
  // The upper edge bulges towards x = 50, which suits only icing that is centred there.
  return `M${left} ${top}${drips.join('')}V${top - 4}Q50 ${top - 9} ${left} ${top - 4}Z`;
}

/**
 * The width follows from left, which keeps a tier centred. The cake's tiers touch because each top
 * plus height gives the next top: 28 + 18 = 46 and 46 + 22 = 68. The icing sticks out by 1 on
 * either side.
 */
const tier = (left: number, top: number, height: number, body: MaterialName, drops: readonly number[]): Piece[] => [
  [box(left, top, 100 - 2 * left, height, 3), body, 7],
  [icing(left - 1, 101 - left, top + 3, drops), 'white', 3.4],
];

/** For a thing that is drawn large: a finer ink line. */
const fine = (line: number, ...pieces: Piece[]) =>
  thing(...pieces.map(([shape, material, bevel, finish]): Piece => [shape, material, bevel, { line, ...finish }]));

/** Three tiers with peaches and candles. */
export const cake = fine(
  2.6,
  [ellipse(50, 94, 47, 5.6), 'gold', 4],
  [ellipse(50, 91.6, 42, 4), 'jade', 3],
  ...tier(14, 68, 23, 'pink', [8, 5, 9, 6, 8, 5, 9]),
  inlay('M18 85Q26 80 34 85T50 85T66 85T82 85', 1.6, 'gold'),
  ...tier(25, 46, 22, 'amber', [7, 5, 8, 5, 7]),
  [pair(circle(36, 61, 2.6), 50), 'red', 2],
  [circle(50, 61.5, 2.8), 'red', 2],
  ...tier(35, 28, 18, 'pink', [6, 4, 6]),
  ...candle(30, 46),
  ...candle(70, 46),
  ...candle(19, 68),
  ...candle(81, 68),
  [pair('M50 27C44 26 40 24 38 20C43 19 48 21 50 25Z', 50), 'green', 2],
  ['M50 4C58 9 62 14 61 20C60 26 54 28 50 25C46 28 40 26 39 20C38 14 43 9 50 4Z', 'pink', 9, { glow: [0.04, 0.2] }],
  inlay('M50 6C46 13 46 19 50 25', 0.9, 'red'),
);

/** A cloud of blossoms. */
const puff = (x: number, y: number, size: number, leaves: MaterialName): Piece => [
  [
    circle(x, y - size * 0.2, size),
    circle(x - size, y + size * 0.25, size * 0.72),
    circle(x + size, y + size * 0.25, size * 0.72),
    circle(x, y + size * 0.5, size * 0.8),
  ],
  leaves,
  size * 0.4,
];

/**
 * The first and last ribbons start lower, at 48 instead of 42, because at % 6 is 0 for them alone.
 */
const BRANCH_ENDS = [17, 27, 38, 50, 62, 73, 83];
/**
 * Steps of 5 modulo 7 give seven different depths in a mixed order: 55, 60, 58, 56, 61, 59, 57.
 * Ribbon and tag both ask here, so the tag hangs at the ribbon's end.
 */
const depthAt = (at: number) => 55 + ((at * 5) % 7);

/** A blossoming tree, with wishes on its ribbons. */
export const wishTree = fine(
  2.2,
  puff(20, 37, 8, 'purple'),
  puff(80, 37, 8, 'purple'),
  puff(36, 22, 9, 'purple'),
  puff(64, 22, 9, 'purple'),
  [
    'M42 96C46 86 46 76 45 66C43 56 35 49 24 43L26 40C37 44 44 49 47 56C48 48 48 40 46 30L51 29C53 39 53 48 53 56C57 49 64 44 75 40L77 43C66 49 58 57 56 67C55 78 55 87 60 96Q51 92 42 96Z',
    'wood',
    5,
  ],
  inlay('M49 90C51 80 49 70 50 60M54 88C53 80 54 74 54 68', 0.7, 'darkgold'),
  puff(13, 44, 5.5, 'pink'),
  puff(87, 44, 5.5, 'pink'),
  puff(27, 33, 7.5, 'pink'),
  puff(73, 33, 7.5, 'pink'),
  puff(50, 14, 8.5, 'pink'),
  puff(40, 30, 7, 'pink'),
  puff(61, 31, 7, 'pink'),
  [BRANCH_ENDS.map((x, at) => line(`M${x} ${at % 6 ? 42 : 48}V${depthAt(at)}`, 0.8)), 'red', 0.3, { line: 0.6 }],
  [BRANCH_ENDS.map((x, at) => box(x - 1.5, depthAt(at), 3, 5, 0.6)), 'gold', 0.8, { line: 1 }],
);

/** A wooden tablet on a cord, with room for a prize. */
export const tablet = (frame: MaterialName) =>
  thing(
    [line('M50 0V10M50 9L26 20M50 9L74 20', 2.2), 'red', 1],
    [circle(50, 9, 4), 'gold', 2.4],
    ['M16 18H84L90 26V84L84 92H16L10 84V26Z', frame, 5],
    ['M21 24H79L84 30V80L79 86H21L16 80V30Z', 'gold', 2],
    ['M23 26H77L82 31V79L77 84H23L18 79V31Z', 'paper', 3],
    [line('M50 92V97', 2), 'red', 1],
  );
