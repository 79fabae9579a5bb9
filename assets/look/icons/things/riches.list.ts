/*
 * Builds icons of treasure from stacked shapes, listed back to front, with materials passed in
 * where an icon comes in several colours. Cut stones share the FACETED finish; where it is spread
 * first, the keys after it override it. Positions are absolute, so moving a part means moving the
 * marks laid on it too.
 */
import { box, circle, cut, diamond, ellipse, line, ring, star } from '#look/interface/paint/shapes';
import { FACETED, inlay, type MaterialName, thing, tilted } from '../icon';

/**
 * The dome spans 17 to 67, and the boat in front, whose rim dips to 50, hides its lower part.
 */
export const ingot = (metal: MaterialName) =>
  thing(
    [ellipse(50, 42, 27, 25), metal, 24],
    [
      'M3 34C1 26 10 22 16 30C26 46 38 50 50 50C62 50 74 46 84 30C90 22 99 26 97 34C95 66 78 84 50 84C22 84 5 66 3 34Z',
      metal,
      16,
    ],
  );

/**
 * The cord runs on to 24, past the ring's top edge at 16, and the gold bead, from 6 to 24, covers
 * the join.
 */
export const jadeDisc = thing(
  [line('M50 2V24', 7), 'red', 3],
  [ring(50, 56, 40, 12), 'jade', 14],
  [circle(50, 15, 9), 'gold', 9],
);

/**
 * The small crystals are separate paths and not a mirrored pair, so their heights (46 against 54)
 * and materials can differ.
 */
export const spiritStones = (large: MaterialName, right: MaterialName, left: MaterialName) =>
  thing(
    ['M50 2L84 30L74 92L50 99L26 92L16 30Z', large, 42, { ...FACETED, rise: 1.1 }],
    ['M74 46L96 60L90 90L70 97L62 84Z', right, 20, FACETED],
    ['M26 54L6 66L10 90L30 97L38 84Z', left, 20, FACETED],
  );

export const flame = (outer: MaterialName, heart: MaterialName) =>
  thing(
    [
      'M52 2C60 24 86 36 84 64C82 86 66 98 50 98C32 98 16 86 16 64C16 50 24 42 30 30C34 40 38 44 42 46C40 30 42 14 52 2Z',
      outer,
      20,
    ],
    [
      'M52 42C58 54 68 60 67 74C66 86 58 92 50 92C40 92 33 85 33 74C33 66 38 62 41 56C43 62 46 64 48 64C47 56 48 48 52 42Z',
      heart,
      12,
      { line: 0 },
    ],
  );

/**
 * Each square hole shares its coin's centre: 32 + 20 / 2 = 42 and 48 + 20 / 2 = 58. The marks
 * belong to the front coin alone.
 */
export const cash = thing(
  [cut(circle(64, 38, 33), box(56, 30, 16, 16)), 'darkgold', 7],
  [cut(circle(42, 58, 39), box(32, 48, 20, 20)), 'gold', 7],
  inlay('M36 32H48M42 28V40M36 84H48M42 76V88M14 58H24M19 52V64M60 58H70M65 52V64', 3.4, 'wood'),
);

export const orb = (glass: MaterialName) =>
  thing(
    [circle(50, 45, 39), glass, 38, { glow: [0.22, -0.02] }],
    inlay('M28 50C26 28 56 20 66 38C72 54 52 64 44 52C40 44 48 38 54 43', 4.4, 'white'),
    ['M14 66C22 82 36 80 50 76C64 80 78 82 86 66C92 84 76 90 66 90L72 99H28L34 90C24 90 8 84 14 66Z', 'gold', 6],
    [circle(50, 87, 5), 'red', 5],
  );

/**
 * The face is the gold plate's outline drawn in by 8 units at the sides and 10 at the tips, which
 * leaves the rim showing.
 */
export const token = (face: MaterialName) =>
  tilted(
    0.18,
    [line('M50 -2V12', 4), 'red', 2],
    ['M50 6L78 22V80L50 98L22 80V22Z', 'gold', 6],
    ['M50 16L70 27V75L50 88L30 75V27Z', face, 4],
    inlay('M50 28L37 46M50 28L63 46M45 47H55M40 57H60L53 67M46 65L53 75', 4.2, 'amber'),
  );

export const gem = (stone: MaterialName) =>
  tilted(
    -0.12,
    ['M26 14H74L97 40L50 94L3 40Z', stone, 26, FACETED],
    ['M34 38H66L50 86Z', stone, 10, { ...FACETED, line: 0, shadow: undefined, glow: [0.24, 0] }],
    [star(74, 20, 15, 3.4, 4), 'white', 3, { line: 0, shadow: undefined, glow: [0.5, 0.4] }],
  );

/**
 * The veins come first so that the rock buries their feet; the two diamonds share one part and
 * therefore one finish.
 */
export const ore = (rock: MaterialName, vein: MaterialName) =>
  thing(
    ['M52 50L56 12L70 3L79 18L70 56Z', vein, 14, FACETED],
    ['M24 52L18 26L29 17L40 26L44 52Z', vein, 12, FACETED],
    ['M4 70L18 44L48 36L80 44L97 70L84 92L22 95Z', rock, 24, FACETED],
    [[diamond(36, 66, 9), diamond(68, 72, 7)], vein, 8, FACETED],
  );

export const shard = (stuff: MaterialName) =>
  tilted(
    0.2,
    ['M14 30C26 8 58 2 80 18L66 36L76 48L56 58L60 76L40 76L32 92C10 78 4 52 14 30Z', stuff, 10],
    inlay('M26 58C20 38 40 22 54 30C60 40 46 48 40 42', 3.4, 'gold'),
    ['M78 62L94 56L90 80L74 86Z', stuff, 8, FACETED],
  );
