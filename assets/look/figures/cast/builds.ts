/** Bodies that several species share; a species adds its size and colours. */
import type { Bird } from '../beast/bird';
import type { Build } from '../beast/quadruped';

/**
 * The three ears are bases to spread and adjust. The tiger and the bear cub share this one
 * unchanged, so an edit here shows on both; the wolf, the deer and the fox cub replace a single
 * field of theirs and keep the rest.
 */
const ROUND_EAR = { base: [7.6, 7, -1], tip: [9.5, 12.7, -2], halfWidth: 3.8, round: true } as const;
const POINTED_EAR = { base: [6.2, 7, -1], tip: [9.6, 20, -2], halfWidth: 4.3 } as const;
const FLOPPY_EAR = { base: [6.5, 6.5, -1], tip: [13, 13, 2], halfWidth: 3.8 } as const;
/**
 * Proportions common to the four young animals. It lacks stance, girth, leg, snout and ear, so an
 * entry that spreads it has to bring those itself.
 */
const CUB = { height: 12, length: 12, neck: [0, 6, 4], headAt: [0, 6.5, 3.4], head: 12.6 } as const;

/**
 * `satisfies` checks each entry against `Build` but keeps the exact keys, so a misspelt name such
 * as `BUILDS.foxcub` fails to compile instead of giving undefined.
 */
export const BUILDS = {
  fox: {
    height: 19,
    length: 22,
    stance: 5.6,
    girth: 6.2,
    leg: 2.3,
    neck: [0, 8, 4],
    headAt: [0, 6, 3.5],
    head: 9.6,
    snout: [3.2, 2.9, 5.6],
    ear: POINTED_EAR,
  },
  wolf: {
    height: 21,
    length: 25,
    stance: 6.2,
    girth: 7,
    leg: 2.7,
    neck: [0, 6, 5],
    headAt: [0, 4, 5],
    head: 10,
    snout: [3.8, 3.2, 7],
    ear: { ...POINTED_EAR, tip: [8, 17, -3] },
  },
  tiger: {
    height: 19.5,
    length: 27,
    stance: 8,
    girth: 9,
    leg: 3.7,
    neck: [0, 6, 4],
    headAt: [0, 5, 5.5],
    head: 12,
    snout: [5.2, 3.9, 3.4],
    ear: ROUND_EAR,
  },
  boar: {
    height: 17,
    length: 21,
    stance: 8,
    girth: 11,
    leg: 2.8,
    neck: [0, 3, 4],
    headAt: [0, 1, 7],
    head: 12,
    snout: [4.8, 4, 6],
    ear: FLOPPY_EAR,
  },
  deer: {
    height: 24,
    length: 26,
    stance: 6,
    girth: 7.2,
    leg: 2,
    neck: [0, 8, 8],
    headAt: [0, 4, 5],
    head: 9,
    snout: [3.6, 3.2, 5.6],
    ear: { ...FLOPPY_EAR, tip: [17, 12, -2] },
  },
  rabbit: {
    ...CUB,
    stance: 6,
    girth: 8,
    leg: 2.8,
    snout: [3.6, 2.8, 1.6],
    ear: { base: [4.6, 7, -1], tip: [7.6, 27, -5], halfWidth: 3.4 },
  },
  foxCub: {
    ...CUB,
    stance: 5.4,
    girth: 6.6,
    leg: 2.6,
    snout: [3.2, 2.6, 3.2],
    ear: { ...POINTED_EAR, halfWidth: 4.8 },
  },
  bearCub: { ...CUB, stance: 7, girth: 8.6, leg: 3.5, snout: [3.8, 3, 2], ear: ROUND_EAR },
  piglet: { ...CUB, stance: 6.5, girth: 9.4, leg: 2.6, snout: [4.2, 3.2, 2.8], ear: FLOPPY_EAR },
} satisfies Record<string, Build>;

/**
 * The part of a bird that a frame settles; whatever else `Bird` requires is left to the species
 * that spreads it.
 */
type Frame = Pick<Bird, 'kind' | 'hover' | 'girth' | 'neck' | 'neckRadii' | 'head'>;

/**
 * Neck points are listed from the body outwards, with z growing at each step, and their number is
 * free: five for the crane, three for the chick.
 */
export const FRAMES = {
  crane: {
    kind: 'bird',
    hover: 21,
    girth: 8.6,
    neck: [
      [0, 3, 9],
      [0, 5, 18],
      [0, 12, 24],
      [0, 20, 26],
      [0, 26, 31],
    ],
    neckRadii: [4.8, 2.3],
    head: 4.4,
  },
  eagle: {
    kind: 'bird',
    hover: 36,
    girth: 9,
    neck: [
      [0, 3, 8],
      [0, 7.5, 12],
      [0, 11, 14],
      [0, 13, 16],
    ],
    neckRadii: [6.2, 5.2],
    head: 6.6,
  },
  chick: {
    kind: 'bird',
    hover: 26,
    girth: 9.5,
    neck: [
      [0, 4, 5],
      [0, 8, 6.5],
      [0, 12, 7.2],
    ],
    neckRadii: [8, 8.2],
    head: 9.6,
  },
} satisfies Record<string, Frame>;

/**
 * `beating` opens its fan over 2.3 and rises by 0.75, against 1.6 and 0.35 for `gliding`. `stubby`
 * has no `fadeFrom`, so code that reads the cuts must allow for its absence.
 */
export const WING_CUTS = {
  gliding: { count: 11, length: 46, halfWidth: 4, fan: [-1.3, 0.3], span: 22, rise: 0.35, sweep: 0.12, fadeFrom: 0.55 },
  beating: {
    count: 10,
    length: 40,
    halfWidth: 4.4,
    fan: [-1.6, 0.7],
    span: 20,
    rise: 0.75,
    sweep: 0.12,
    fadeFrom: 0.5,
  },
  stubby: { count: 6, length: 18, halfWidth: 3.4, fan: [-1.5, 0.3], span: 9, rise: 0.35, sweep: 0.12 },
} as const;
