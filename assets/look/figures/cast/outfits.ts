/** Whole costumes from three colours: the main one, a deep one for hems and borders, and one for belt and gems. */
import type { Motif } from '../person/cloth';
import type { Look } from '../person/Look';
import { apron, coat, stitched, tassets, underskirt } from './garments';

/**
 * The parts of a `Look` that a costume decides; anything else is left to whoever combines them.
 * `robe` and `tunic` return no `cloudCollar`, so it has to stay optional in `Look`.
 */
type Costume = Pick<Look, 'torso' | 'cloudCollar' | 'sleeves' | 'skirts' | 'belt' | 'legs'>;

/**
 * `THREAD` is the one colour all four costumes share, mostly for edge lines and gems, so changing
 * it alters each of them.
 */
const [WHITE, THREAD] = ['#fffaf6', '#f7d878'];

/** Long and wide, with hanging sleeves. */
export function gown(main: string, deep: string, accent: string, motif: Motif): Costume {
  // The underskirt is 44 long and the coat 36, so 8 units of the white layer, fading to `main`,
  // hang below the coat. The coat's `parts` of 0.6 replaces the usual 1.
  return {
    torso: { colour: WHITE, collar: deep },
    cloudCollar: { colour: main, hem: deep, trim: deep, line: THREAD, drop: 0.55 },
    sleeves: { colour: WHITE, hem: main, trim: deep, lining: main, under: WHITE, fadeFrom: 0.2, drape: 17, cuff: 5.6 },
    skirts: [
      underskirt(WHITE, main, WHITE, { length: 44, flare: 9.4, folds: 10 }),
      coat(main, deep, deep, THREAD, { length: 36, flare: 9, parts: 0.6, embroidery: stitched(motif, WHITE, 6.5) }),
    ],
    belt: { colour: accent, gem: THREAD, halfHeight: 2.8, bow: 26 },
    legs: { colour: WHITE, boot: deep, shaft: 0 },
  };
}

/** Dyed all through, to the ankles. */
export function robe(main: string, deep: string, accent: string, motif: Motif): Costume {
  // The underskirt keeps its default length of 43 against the coat's 41. Those 2 units leave room
  // for its 1.2 border in `accent` to show.
  return {
    torso: { colour: main, collar: accent },
    sleeves: { colour: main, hem: deep, trim: accent, lining: deep, under: deep, drape: 14, cuff: 5.8 },
    skirts: [
      underskirt(deep, deep, accent),
      coat(main, deep, accent, THREAD, { length: 41, embroidery: stitched(motif, accent, 7.5) }),
    ],
    belt: { colour: accent, gem: THREAD, ends: 20 },
    legs: { colour: deep, boot: deep, cuff: accent },
  };
}

/** Short, with tight sleeves. */
export function tunic(main: string, deep: string, accent: string, motif: Motif): Costume {
  // There is no underskirt, and the coat is cut from 40 to 25, so the white legs show below it.
  return {
    torso: { colour: main, collar: deep, collarLine: THREAD },
    sleeves: { colour: main, trim: deep, under: WHITE, bracer: deep, drape: 2, covers: 0.62 },
    skirts: [coat(main, deep, deep, THREAD, { length: 25, flare: 6, embroidery: stitched(motif, WHITE, 6) })],
    belt: { colour: accent, gem: THREAD, ends: 18 },
    legs: { colour: WHITE, boot: deep, cuff: accent },
  };
}

/**
 * Takes no motif, because the scales and the flame on the apron are fixed. It alone adds
 * `accessories`, hence the wider return type.
 */
export function armour(main: string, deep: string, accent: string): Costume & Pick<Look, 'accessories'> {
  // `lift` climbs through the three layers, 1.6, 3.2 and 4, while the lengths fall from 32 to 31
  // to 26. `tassets` and `apron` accept no overrides, so their lift is set by spreading the
  // result; it must come after the spread, or their own 1.8 and 2.4 would win.
  return {
    torso: { colour: deep, collar: THREAD },
    sleeves: {
      colour: deep,
      trim: THREAD,
      under: deep,
      bracer: '#c88a2c',
      drape: 2,
      top: 5.6,
      cuff: 5.4,
      covers: 0.65,
    },
    skirts: [
      underskirt(deep, deep, THREAD, { length: 32, flare: 6, lift: 1.6 }),
      { ...tassets(main, deep, THREAD), lift: 3.2 },
      { ...apron(accent, deep, '#f0c050', '#fff0b0', 'flame', 26), lift: 4 },
    ],
    belt: { colour: accent, gem: THREAD, halfHeight: 3.4 },
    legs: { colour: deep, boot: main, cuff: THREAD },
    accessories: { pauldrons: { colour: main }, breastplate: { colour: main, gem: accent } },
  };
}
