/*
 * Draws ten kinds of equipment, each as a list of shapes that takes its materials from an outfit,
 * so that one drawing serves every set. Coordinates lie in a box of 100 x 100 and may run a little
 * over its edge. Later pieces cover earlier ones, and many joins rely on this. `pair(shape, 50)`
 * adds the mirror image across the middle line, x = 50.
 */
import { box, circle, diamond, ellipse, line, move, pair, ring } from '#look/interface/paint/shapes';
import { FACETED, inlay, type MaterialName, type Thing, thing, tilted } from '../icon';

/** What one set of equipment is made of. */
export interface Outfit {
  /**
   * Not used by the sword, the necklace or the ring.
   */
  cloth: MaterialName;
  /**
   * Edges and bindings, and also the grip of the sword; the necklace and the ring have none.
   */
  trim: MaterialName;
  /**
   * The one material that all ten drawings use.
   */
  metal: MaterialName;
  /**
   * Read by the sword alone.
   */
  blade: MaterialName;
  /**
   * Used by every drawing but the robe.
   */
  jewel: MaterialName;
}

export const PLAIN: Outfit = { cloth: 'paper', trim: 'wood', metal: 'silver', blade: 'silver', jewel: 'jade' };
/**
 * Also dresses single icons of the function and menu lists, so a change here shows beyond its own
 * set.
 */
export const AZURE: Outfit = { cloth: 'white', trim: 'teal', metal: 'gold', blade: 'silver', jewel: 'red' };
/**
 * The one outfit with red cloth, which changes the front panel of its robe.
 */
export const BLAZING: Outfit = { cloth: 'red', trim: 'ink', metal: 'gold', blade: 'amber', jewel: 'blue' };
export const STARLIT: Outfit = { cloth: 'blue', trim: 'silver', metal: 'silver', blade: 'blue', jewel: 'amber' };
export const DUSKY: Outfit = { cloth: 'purple', trim: 'ink', metal: 'gold', blade: 'purple', jewel: 'jade' };
export const RADIANT: Outfit = { cloth: 'amber', trim: 'red', metal: 'gold', blade: 'gold', jewel: 'purple' };

/**
 * The sword runs from y = -20 to 117 and fits only because 0.785 radians, about 45 degrees, lay it
 * along the diagonal. At 80 px a unit is 0.88 px, so the tip lies 61.6 px from the centre, or 43.6
 * px each way: 3.6 px over the edge, within the overhang.
 */
export const sword = ({ trim, metal, blade, jewel }: Outfit): Thing => ({
  turn: 0.785,
  zoom: 1.1,
  pieces: [
    ['M50 -20L55.4 4L54.8 66H45.2L44.6 4Z', blade, 6, { ...FACETED, glow: [0.2, -0.05] }],
    inlay('M50 10V60', 1.6, 'jade'),
    [box(46, 72, 8, 20), trim, 4],
    ['M26 60C34 66 43 61 50 61C57 61 66 66 74 60C76 70 66 76 50 74C34 76 24 70 26 60Z', metal, 5],
    [circle(50, 68, 4.6), jewel, 4],
    [circle(50, 95, 6), metal, 5],
    [line('M50 101C46 106 54 110 51 117', 3), 'red', 2],
  ],
});

/**
 * The shoulder plates come in layers from below: trim, cloth, collar, then the round tops. The
 * last piece holds three jewels in one list, as they share material and bevel.
 */
export const pauldron = ({ cloth, trim, metal, jewel }: Outfit) =>
  thing(
    [ellipse(50, 30, 22, 12), 'ink', 3],
    [pair('M6 62L32 58L28 86C18 90 6 88 0 82Z', 50), trim, 5],
    [pair('M4 46L36 44L33 70C22 76 6 74 -2 68Z', 50), cloth, 6],
    ['M28 24C34 40 66 40 72 24L74 58L50 76L26 58Z', trim, 7],
    [pair('M36 22C40 34 40 46 36 54C22 60 6 58 0 52C0 34 16 20 36 22Z', 50), cloth, 13],
    [pair('M38 48C24 54 6 50 -5 34C-6 58 16 66 37 57Z', 50), metal, 4],
    [diamond(50, 54, 14), metal, 5],
    [[circle(50, 54, 6), pair(circle(22, 37, 5), 50)], jewel, 6],
  );

/**
 * The two laces cross near y = 54, where the diamond then covers the crossing.
 */
export const bracer = ({ cloth, trim, metal, jewel }: Outfit) =>
  tilted(
    0.55,
    [ellipse(50, 14, 28, 10), 'ink', 3],
    ['M22 14C36 24 64 24 78 14L70 90C60 97 40 97 30 90Z', cloth, 18],
    inlay('M28 38L70 68M72 38L30 68', 4, trim),
    [
      ['M20 11C36 22 64 22 80 11L79 23C62 33 38 33 21 23Z', 'M27 78C40 85 60 85 73 78L72 90C60 98 40 98 28 90Z'],
      metal,
      5,
    ],
    [diamond(50, 53, 14), metal, 5],
    [circle(50, 53, 6), jewel, 6],
  );

/**
 * Both ends of the chain meet at y = 62, hidden under the pendant, which starts at about 54.
 */
export const necklace = ({ metal, jewel }: Outfit) =>
  thing(
    [line('M50 62C14 56 4 8 36 5H64C96 8 86 56 50 62', 4.6), metal, 2.3],
    [pair([circle(18, 30, 6), circle(28, 51, 7)], 50), jewel, 6],
    ['M50 54C62 50 78 60 74 74C70 88 58 88 50 100C42 88 30 88 26 74C22 60 38 50 50 54Z', metal, 7],
    [ellipse(50, 73, 12, 13), jewel, 12],
  );

/**
 * The band is 34 - 23 = 11 units thick, and its hole stays open. The stone comes last, over the
 * setting.
 */
export const fingerRing = ({ metal, jewel }: Outfit) =>
  tilted(
    0.35,
    [ring(50, 63, 34, 23), metal, 6],
    ['M22 26C32 34 68 34 78 26C76 42 64 46 50 46C36 46 24 42 22 26Z', metal, 6],
    ['M37 2H63L73 17L61 36H39L27 17Z', jewel, 14, FACETED],
  );

/**
 * The plume comes first, so that the dome hides its foot; the ink box is the dark opening of the
 * face.
 */
export const helmet = ({ cloth, trim, metal, jewel }: Outfit) =>
  thing(
    ['M48 22C42 4 62 -6 82 8C70 8 62 12 56 24Z', 'red', 5],
    [box(26, 52, 48, 32, 6), 'ink', 4],
    [pair('M16 54H34L36 84L24 98L6 90Z', 50), trim, 7],
    ['M15 60C14 32 32 19 50 19C68 19 86 32 85 60Z', cloth, 20],
    [pair('M50 66C40 58 26 62 14 66C4 56 0 42 2 28C10 44 26 50 50 52Z', 50), metal, 5],
    ['M50 28L61 52L50 73L39 52Z', metal, 6],
    [circle(50, 53, 6), jewel, 6],
  );

/**
 * The front panel is jade, except on red cloth, where it takes the metal. The sash follows the two
 * lapels because it covers their lower ends.
 */
export const robe = ({ cloth, trim, metal }: Outfit): Thing => ({
  zoom: 0.9,
  pieces: [
    [
      'M34 8L14 20L-2 66L20 76L29 50V46L24 98H76L71 46V50L80 76L102 66L86 20L66 8L58 14H42Z',
      cloth,
      9,
      { glow: [0.1, -0.08] },
    ],
    [[pair('M-3 64L21 74L18 82L-6 72Z', 50), 'M23 89H77L78 98H22Z'], trim, 3],
    ['M40 60H60L66 90H34Z', cloth === 'red' ? metal : 'jade', 4],
    ['M33 6L42 4L64 50L54 56Z', trim, 3],
    ['M67 6L58 4L36 50L46 56Z', trim, 3],
    ['M27 50H73L74 61H26Z', 'red', 3.4],
    [circle(50, 55.5, 6.4), metal, 5],
    [line('M50 63C48 70 52 76 50 84', 3), 'red', 1.5],
  ],
});

/**
 * The first line is the far side of the belt, seen behind the front band.
 */
export const belt = ({ cloth, trim, metal, jewel }: Outfit) =>
  tilted(
    -0.15,
    [line('M6 34C20 18 80 18 94 34', 13), trim, 4, { glow: [-0.1, -0.2] }],
    [pair('M46 56L36 94L24 86L38 54Z', 50), cloth, 5],
    ['M0 30C24 44 76 44 100 30V52C76 66 24 66 0 52Z', trim, 7],
    [pair(box(12, 40, 11, 16, 3), 50), metal, 4],
    [ellipse(50, 51, 20, 18), metal, 6],
    [ellipse(50, 51, 10, 9), jewel, 9],
  );

export const trousers = ({ cloth, trim, metal, jewel }: Outfit) =>
  thing(
    ['M28 12H72C84 36 92 64 82 86H58L50 46L42 86H18C8 64 16 36 28 12Z', cloth, 14],
    [pair(box(18, 83, 25, 12, 3), 50), trim, 4],
    [pair('M26 16H46L40 46L15 42Z', 50), trim, 5],
    [box(24, 5, 52, 13, 4), metal, 5],
    [circle(50, 12, 7), jewel, 7],
  );

/**
 * Outline of both boots. The cuffs, soles and inlays are placed by hand to fit it, so they must
 * move with it.
 */
const BOOT = 'M34 12H68L66 58L72 86H16C6 84 2 74 4 64C14 72 30 68 36 56Z';

/**
 * The far boot is the same outline shifted by 24 and -6, and must come first to stand behind.
 */
export const boots = ({ cloth, trim, metal, jewel }: Outfit) =>
  thing(
    [move(BOOT, { x: 24, y: -6 }), cloth, 12, { glow: [-0.04, -0.2] }],
    [[box(55, 2, 40, 12, 4), box(60, 76, 38, 8, 3)], trim, 4],
    [BOOT, cloth, 13],
    ['M9 82H74V94H22C14 94 10 88 9 82Z', trim, 4],
    ['M30 8H72V22L51 32L30 22Z', metal, 5],
    inlay('M38 58C46 64 58 64 65 58M18 76C26 72 32 76 32 80', 3, metal),
    [circle(51, 19, 5.5), jewel, 5],
  );
