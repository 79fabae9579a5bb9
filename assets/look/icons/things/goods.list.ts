/*
 * Describes goods and tools as lists of shapes, from back to front, in a box of 100 x 100. Some
 * are finished constants that several icon lists share; the others are functions that take one or
 * two materials, so that one drawing yields a whole family, such as the pills or the scrolls.
 * Nothing is painted here: `drawIcon` later scales, turns and shades the pieces. Turns are in
 * radians and are made about the middle of the box.
 */
import { around, box, circle, cut, ellipse, line, move, pair, polygon, ring } from '#look/interface/paint/shapes';
import { FACETED, inlay, type MaterialName, type Piece, thing, tilted } from '../icon';

/**
 * The cord and tassel come first, so that they hang out from behind the body.
 */
export const gourd = (skin: MaterialName) =>
  tilted(
    0.22,
    [line('M62 54C74 58 78 66 76 78', 3.4), 'red', 2],
    ['M72 76L82 78L80 97L76 92L73 98L70 93L66 96Z', 'red', 3],
    [
      'M44 13L56 13C57 20 69 24 69 36C69 45 62 49 62 53C75 56 82 66 82 76C82 91 67 98 50 98C33 98 18 91 18 76C18 66 25 56 38 53C38 49 31 45 31 36C31 24 43 20 44 13Z',
      skin,
      20,
    ],
    [box(44, 3, 12, 12, 3), 'red', 5],
    ['M35 49C44 55 56 55 65 49L66 56C56 62 44 62 34 56Z', 'red', 3],
    [circle(50, 76, 9), 'gold', 4],
  );

/**
 * All the signs form a single path, since they share one width and one material.
 */
export const talisman = (paper: MaterialName, ink: MaterialName) =>
  tilted(
    -0.14,
    ['M26 2H74V92L66 98L58 92L50 98L42 92L34 98L26 92Z', paper, 3, { glow: [0.22, 0.06] }],
    inlay(
      'M34 12H66M50 12V26M38 26H62V36H38ZM50 36V46M36 46C44 54 56 54 64 46M40 56H60M50 50V84M38 66C40 78 60 78 62 66',
      3.8,
      ink,
    ),
  );

/**
 * Each bevel is nearly the radius, such as 22 of 23, so the slope reaches almost to the middle and
 * the disc looks like a ball.
 */
export const pills = thing(
  [ellipse(50, 88, 44, 9), 'gold', 5],
  [circle(50, 34, 23), 'red', 22],
  [circle(27, 66, 22), 'amber', 21],
  [circle(73, 66, 22), 'jade', 21],
  inlay('M38 30C44 20 58 22 60 32C60 40 50 42 48 36', 2.6, 'amber'),
  inlay('M16 64C20 54 34 54 38 64M62 64C66 54 80 54 84 64', 2.4, 'paper'),
);

/**
 * The four white puffs are one piece and cover the foot of the pill, which therefore seems to rest
 * on them.
 */
export const pill = (stuff: MaterialName) =>
  thing(
    [circle(50, 44, 35), stuff, 34, { glow: [0.2, -0.06] }],
    inlay('M26 44C30 24 56 20 62 36C64 48 48 52 46 42M44 64C58 70 74 60 74 46', 3.6, 'gold'),
    [[circle(18, 78, 13), circle(38, 84, 14), circle(62, 83, 15), circle(83, 77, 13)], 'white', 11],
    inlay('M30 86C30 76 44 76 44 84C44 88 38 88 38 85M56 85C56 74 72 74 71 84C70 88 64 88 64 84', 2, 'teal'),
  );

/**
 * Handles and feet come first, so that the bowl and its rim hide the ends where they join.
 */
export const cauldron = thing(
  [pair('M20 34V8H36V34H31V14H25V34Z', 50), 'darkgold', 3],
  [[pair('M24 70L36 74L32 98H22Z', 50), 'M44 76H56L54 99H46Z'], 'darkgold', 4],
  ['M12 38H88C90 62 76 82 50 82C24 82 10 62 12 38Z', 'gold', 14],
  [box(8, 30, 84, 11, 4), 'gold', 5],
  inlay('M24 54H34V62H28M44 54H56V64H46V59M66 54H76L74 62H66', 3, 'teal'),
  ['M50 2C56 12 66 16 62 28H38C34 16 46 14 50 2Z', 'amber', 8],
);

/**
 * The strips are 17 wide and start 19 apart, which leaves gaps of 2 between them; the cords then
 * run across all four.
 */
export const slips = (stuff: MaterialName) =>
  tilted(
    0.2,
    [[box(10, 8, 17, 84, 4), box(29, 6, 17, 88, 4), box(48, 6, 17, 88, 4), box(67, 8, 17, 84, 4)], stuff, 6],
    [line('M8 26C30 30 60 30 88 26M8 74C30 78 60 78 88 74', 4), 'red', 2],
    [line('M86 74C94 80 92 90 94 98', 3), 'red', 1.6],
  );

/**
 * The gold band, from y = 20 to 27, covers the seam where the red stopper meets the neck.
 */
export const vase = (glaze: MaterialName, pattern: MaterialName) =>
  thing(
    ['M42 20H58V32C76 40 84 56 79 73C75 90 63 97 50 97C37 97 25 90 21 73C16 56 24 40 42 32Z', glaze, 20],
    ['M37 6C44 0 56 0 63 6L60 22H40Z', 'red', 7],
    [box(38, 20, 24, 7, 3), 'gold', 3],
    inlay('M24 56C40 62 60 62 76 56M24 82C40 88 60 88 76 82', 2.6, pattern),
    inlay(
      'M50 64C42 64 40 76 50 76C60 76 62 66 54 67C49 68 50 73 53 72M38 76C34 72 30 74 30 78M66 70C70 66 74 68 73 72',
      2.8,
      pattern,
    ),
  );

/**
 * The rollers follow the paper because they cover its ends: the left one spans x = 6 to 18, and
 * the paper starts at 14.
 */
export const scroll = (rollers: MaterialName) =>
  tilted(
    -0.5,
    [box(14, 26, 72, 48, 2), 'paper', 3],
    inlay('M26 40H60M26 50H72M26 60H52', 3, 'wood'),
    [pair(box(6, 18, 12, 64, 5), 50), rollers, 6],
    [pair([box(8, 10, 8, 10, 3), box(8, 80, 8, 10, 3)], 50), 'gold', 4],
    [circle(66, 62, 7), 'red', 2],
  );

/**
 * The pages are the first box. They show 5 units beyond the cover on the right and below, before
 * the whole is tilted.
 */
export const book = (cover: MaterialName) =>
  tilted(
    0.16,
    [box(20, 10, 66, 85, 3), 'paper', 3],
    [box(14, 5, 67, 85, 3), cover, 4],
    inlay('M25 6V89M15 18H25M15 38H25M15 58H25M15 78H25', 2.2, 'paper'),
    [box(54, 13, 19, 52, 1), 'paper', 2],
    inlay('M59 22H68M63.5 19V30M59 29H68M59 38H68V44H59ZM60 53L67 58M67 52L60 59', 2.2, 'ink'),
  );

/**
 * The stone is 31 - 10 = 21 units wide from hole to edge, so bevels of 11 from both sides meet and
 * make it round.
 */
export const pendant = (stone: MaterialName) =>
  thing(
    [line('M50 0V16', 4), 'red', 2],
    [ring(50, 46, 31, 10), stone, 11],
    [[circle(50, 12, 7), circle(50, 80, 6)], 'gold', 6],
    ['M44 84H56L60 106L54 102L50 108L46 102L40 106Z', 'red', 4],
    inlay('M30 36C34 26 46 24 50 28M70 56C66 66 54 68 50 64', 2.6, 'paper'),
  );

/**
 * The cloth starts at x = 25, just where the pole ends (18 + 7), so the two must be moved
 * together.
 */
export const flag = (cloth: MaterialName) =>
  tilted(
    0.12,
    [box(18, 0, 7, 100, 3), 'wood', 3],
    ['M25 8C46 0 62 18 88 8L80 34L92 58C66 68 48 50 25 60Z', cloth, 4],
    inlay('M40 22C52 16 60 30 72 24M40 36C52 30 60 44 74 38', 3.4, 'gold'),
    [circle(21.5, 2, 6), 'gold', 5],
  );

/**
 * Frill and bag are separate shapes; the gold band laid over them hides the join near y = 31.
 */
export const pouch = (cloth: MaterialName) =>
  thing(
    ['M24 6C34 12 40 4 50 8C60 4 66 12 76 6L68 30H32Z', cloth, 5],
    ['M32 32C10 46 2 78 12 90C20 99 80 99 88 90C98 78 90 46 68 32Z', cloth, 18],
    inlay('M20 80C36 88 64 88 80 80', 3, 'gold'),
    [circle(50, 62, 13), 'gold', 5],
    [circle(50, 62, 6), 'red', 5],
    ['M28 26C42 32 58 32 72 26L73 34C58 40 42 40 27 34Z', 'gold', 3.4],
    [line('M64 36C74 42 76 50 74 58', 3), 'red', 1.5],
    [circle(74, 62, 5), 'amber', 4],
  );

/**
 * The treasure is painted before the front of the chest, which starts at y = 40 and hides its
 * lower edge. The lid is an arch, open in the middle, so it can follow without covering the heap.
 */
export const openChest = thing(
  [ellipse(50, 34, 30, 20), 'amber', 14, { glow: [0.3, 0.1] }],
  [circle(34, 34, 9), 'amber', 8],
  [circle(52, 28, 10), 'jade', 9],
  [circle(66, 35, 9), 'red', 8],
  ['M10 40H90L86 90H14Z', 'wood', 6],
  [['M10 40H90L89 50H11Z', pair('M20 50H30L31 90H22Z', 50), 'M14 82H87L86 92H14Z'], 'gold', 4],
  ['M40 44H60V62C60 70 40 70 40 62Z', 'gold', 5],
  [circle(50, 56, 5), 'red', 4],
  ['M6 36C8 10 22 2 50 2C78 2 92 10 94 36L84 30C78 18 66 14 50 14C34 14 22 18 16 30Z', 'wood', 6],
  [pair('M3 40C3 30 8 24 12 24L20 34L12 44Z', 50), 'gold', 4],
);

/**
 * The stone in the lock is red, but jade on a red chest, where red would be lost against the body.
 * The lock comes after the fittings because it lies across the middle band.
 */
export const chest = (body: MaterialName, fittings: MaterialName) =>
  thing(
    ['M8 46H92L88 90H12Z', body, 6],
    ['M6 46C6 22 16 14 30 14H70C84 14 94 22 94 46Z', body, 14],
    [pair('M20 46C20 28 22 18 27 13H36C31 20 30 30 30 46L31 92H22Z', 50), fittings, 4],
    [box(3, 42, 94, 9, 3), fittings, 4],
    ['M50 34C58 34 64 40 63 50C62 60 56 66 50 70C44 66 38 60 37 50C36 40 42 34 50 34Z', fittings, 6],
    [circle(50, 50, 6), body === 'red' ? 'jade' : 'red', 6],
  );

/**
 * The loop is cut before it is mirrored, so both halves of the bow get their hole, at x = 30 and x
 * = 70.
 */
export const gift = (wrap: MaterialName) =>
  thing(
    [box(14, 44, 72, 50, 3), wrap, 6],
    [box(8, 32, 84, 18, 3), wrap, 5, { glow: [0.2, 0] }],
    [box(42, 32, 16, 62), 'gold', 4],
    [pair(cut('M50 32C40 6 14 4 16 20C18 32 36 34 50 32Z', ellipse(30, 21, 6, 4)), 50), 'gold', 5],
    [circle(50, 30, 8), 'jade', 7],
  );

/**
 * Three layers of the same paper, told apart by their ink lines and their glow. The seal comes
 * after the upper flap and covers its point.
 */
export const letter = tilted(
  -0.1,
  [box(6, 20, 88, 62), 'paper', 3],
  ['M6 82L42 48H58L94 82Z', 'paper', 3, { glow: [0.02, -0.14] }],
  ['M6 20H94L54 58C51 61 49 61 46 58Z', 'paper', 4, { glow: [0.2, 0.06] }],
  [circle(50, 56, 13), 'red', 6],
  inlay('M45 51H55V61H45V56H50', 2.8, 'amber'),
);

/**
 * The clapper starts at y = 84 and the rim ends at 85, so they overlap by one unit and leave no
 * gap.
 */
export const bell = thing(
  [line('M50 2C40 2 40 14 50 14C60 14 60 2 50 2', 5), 'gold', 2],
  ['M38 14H62C74 24 76 58 86 78H14C24 58 26 24 38 14Z', 'gold', 18],
  [box(8, 74, 84, 11, 5), 'gold', 5],
  [circle(50, 92, 8), 'red', 7],
  inlay('M30 50C40 54 60 54 70 50M27 60C40 64 60 64 73 60', 3, 'wood'),
);

/**
 * Four circles in one piece make the clover of the bow. The key reaches from y = -10 to 106 and
 * relies on its slanting turn to fit.
 */
export const key = (metal: MaterialName) =>
  tilted(
    0.75,
    [[box(45, 30, 10, 76, 4), box(50, 78, 22, 8, 2), box(50, 94, 22, 8, 2)], metal, 4],
    [[circle(50, 4, 14), circle(35, 20, 14), circle(65, 20, 14), circle(50, 26, 12)], metal, 7],
    [circle(50, 16, 8), 'red', 7],
    [box(40, 42, 20, 7, 3), metal, 3],
  );

/**
 * Eight corners at an even distance of 41 make an octagon. Its flat sides lie about 38 from the
 * centre, so a glass of radius 28 leaves a frame at least 10 wide.
 */
export const mirror = tilted(
  0.3,
  [box(44, 66, 12, 38, 5), 'red', 5],
  [polygon(around(50, 38, 8, () => 41)), 'gold', 6],
  [circle(50, 38, 28), 'blue', 5, { glow: [0.42, 0.02] }],
  inlay('M34 38L48 22M40 48L60 25', 3.4, 'white'),
  [circle(50, 78, 6), 'jade', 6],
);

/**
 * The ribs and the two outer sticks come together near (50, 88), where the gold pivot, painted
 * last, hides their crossing.
 */
export const fan = tilted(
  0.15,
  ['M50 88L0 42C24 6 76 6 100 42Z', 'paper', 4],
  ['M0 42C24 6 76 6 100 42L91 50C68 20 32 20 9 50Z', 'teal', 3],
  inlay('M50 88L22 40M50 88L40 30M50 88L60 30M50 88L78 40', 2, 'darkgold'),
  [line('M1 43L56 93M99 43L44 93', 5), 'red', 2.5],
  [circle(50, 87, 6), 'gold', 5],
);

/**
 * The caps come last because they cover the ends of the ribs, at y = 16 and y = 76.
 */
export const lantern = thing(
  [[line('M50 0V14', 3.4), 'M44 80H56L59 102H41Z'], 'amber', 3],
  [ellipse(50, 46, 41, 32), 'red', 26, { glow: [0.2, 0] }],
  inlay('M42 16C18 28 18 64 42 76M58 16C82 28 82 64 58 76M50 16V76', 2, 'gold'),
  [[box(33, 10, 34, 9, 3), box(33, 73, 34, 9, 3)], 'gold', 4],
);

/**
 * The handle starts at y = 24, inside the head, which is painted over it down to y = 41.
 */
export const hammer = tilted(
  0.7,
  [box(44, 24, 12, 82, 5), 'red', 5],
  [box(20, 5, 60, 36, 6), 'silver', 8],
  [pair(box(16, 2, 10, 42, 4), 50), 'silver', 4],
  [[box(40, 3, 20, 40, 3), box(41, 96, 18, 10, 4)], 'gold', 4],
  [circle(50, 23, 6), 'jade', 6],
);

/**
 * Walls come before roofs, so that each roof hides the top of its storey: the lowest wall starts
 * at y = 72 and its roof reaches down to 78. Doors and windows start 2 units below the roof above
 * them and so stay clear of it.
 */
export const pagoda = thing(
  [[box(28, 72, 44, 22), box(33, 46, 34, 22), box(38, 22, 24, 20)], 'red', 4],
  [[box(44, 80, 12, 14, 2), box(45, 55, 10, 9, 2), box(46, 31, 8, 7, 2)], 'amber', 2],
  ['M2 66C18 72 28 68 34 62H66C72 68 82 72 98 66C94 76 86 78 78 78H22C14 78 6 76 2 66Z', 'amber', 5],
  ['M12 42C24 47 34 44 39 38H61C66 44 76 47 88 42C85 51 78 53 72 53H28C22 53 15 51 12 42Z', 'amber', 5],
  ['M20 19C34 24 44 18 50 8C56 18 66 24 80 19C77 27 72 29 66 29H34C28 29 23 27 20 19Z', 'amber', 5],
  [[circle(50, 5, 5), box(18, 92, 64, 8, 3)], 'gold', 4],
);

/**
 * The curve is made of two half circles of radius 20.5, half of 41, and the dots sit at their
 * centres, y = 29.5 and 70.5. The upper dot is added to the teal shape; the lower one is cut out
 * of it, so the white disc shows through. Without ink or shadow the two halves lie level.
 */
export const taiji = thing(
  [circle(50, 50, 48), 'gold', 5],
  [circle(50, 50, 41), 'white', 14],
  [
    cut(
      ['M50 9A41 41 0 0 1 50 91A20.5 20.5 0 0 1 50 50A20.5 20.5 0 0 0 50 9Z', circle(50, 29.5, 6)],
      circle(50, 70.5, 6),
    ),
    'teal',
    8,
    { line: 0, shadow: undefined },
  ],
);

/**
 * The inlay draws the three edges that meet at (50, 48) and so divides one outline into faces. The
 * pips are ellipses to suit the slant: one on top, two on the left and three on the right.
 */
export const die = tilted(
  0.12,
  ['M50 4L92 26V74L50 97L8 74V26Z', 'paper', 7],
  inlay('M12 28L50 48L88 28M50 48V93', 2, 'darkgold'),
  [ellipse(50, 26, 11, 7), 'red', 4, { line: 0 }],
  [
    [
      ellipse(21, 50, 5, 6),
      ellipse(37, 74, 5, 6),
      ellipse(61, 76, 4.5, 5.5),
      ellipse(71, 61, 4.5, 5.5),
      ellipse(81, 46, 4.5, 5.5),
    ],
    'teal',
    3,
    { line: 0 },
  ],
);

/**
 * One wedge of 45 degrees, drawn about the origin (37 x sin 45° = 26.2), is turned by 0, 90, 180
 * and 270 degrees and then moved to the hub. The paper left between the four makes eight fields in
 * all. The pointer is last, since it overlaps the rim.
 */
export const prizeWheel = thing(
  [circle(50, 54, 45), 'gold', 5],
  [circle(50, 54, 37), 'paper', 4],
  [
    [0, 1, 2, 3].map((quarter) =>
      move('M0 0V-37A37 37 0 0 1 26.2 -26.2Z', { x: 50, y: 54, turn: (quarter * Math.PI) / 2 }),
    ),
    'red',
    3,
    { line: 0 },
  ],
  [circle(50, 54, 10), 'jade', 9],
  ['M38 2H62L50 28Z', 'amber', 6, FACETED],
);

/**
 * The same arrow twice, the second turned by half a circle, so that the two chase each other round
 * the jade.
 */
export const circling = thing(
  ...[0, Math.PI].map((turn): Piece => {
    // Drawn about the origin, not in the usual box, because the turn must go round the centre of
    // the icon. The head overlaps the end of the shaft at (28, -24), and as one piece they are
    // painted in a single step.
    const arrow = [line('M-36 -8C-30 -38 12 -46 28 -24', 13), 'M44 -38L44 -2L10 -14Z'];
    return [move(arrow, { x: 50, y: 50, turn }), 'gold', 6];
  }),
  [circle(50, 50, 12), 'jade', 11],
);
