/*
 * Builds the second and third forms of the pets, and the first forms that need more than a plain
 * body. Quadruped pets mostly go through `second` or `third`, which stretch the first form's build
 * and add finery, while birds, the golem, the tortoise and others spread their first form and
 * override it by hand. Every later form reads from the first-form tables, so a change to a young
 * pet carries through to its grown forms wherever they do not override it. The spreads are shallow
 * and their order decides which value wins.
 */
import type { Quadruped } from '../beast/quadruped';
import type { Legend } from '../legend/legend';
import type { Charm } from '../ornament/marvels';
import type { IdOf } from '../roster';
import { BUILDS, WING_CUTS } from './builds';
import { PETS } from './pets.list';

/**
 * Spread inside `face`, so a later `eyes` key can still replace it, as 7211 does with 'angry'.
 * Without `as const` the value would widen to `string`.
 */
const CUTE = { eyes: 'cute' } as const;
/**
 * Stands in for the piglet's ear in a build that has none to show: a sliver one unit tall and 0.4
 * across, next to a head of 9.6. 7009 also gives the inner ear the body colour.
 */
const NO_EAR = { base: [0, 0, 0], tip: [0, 1, 0], halfWidth: 0.2 } as const;

/**
 * The later tortoise forms spread `TURTLE` directly instead of calling `second` or `third`, so
 * these proportions stay as they are and only `size` grows, from 1.25 to 1.4 and then 1.56.
 */
export const TORTOISE = {
  ...BUILDS.piglet,
  height: 10,
  length: 14,
  stance: 10,
  girth: 8,
  leg: 3.2,
  neck: [0, 8, 9],
  headAt: [0, 4, 4],
  head: 9.6,
  snout: [4.4, 3, 1.4],
  ear: NO_EAR,
} as const;

/** The first forms that need more than the plain bodies of `pets.list.ts`. */
export const YOUNG_PETS = {
  7009: {
    kind: 'quadruped',
    build: TORTOISE,
    size: 1.25,
    colour: '#9fdca0',
    nose: '#6fb87a',
    face: { eye: '#3a6a4a', ...CUTE, markings: { blush: '#ffb8a8' } },
    ears: { inner: '#9fdca0' },
    tail: { length: 9, halfWidth: 2, rise: 0 },
    shell: { colour: '#3f8f7a', seam: '#e6d8a0' },
  },
  7010: {
    kind: 'quadruped',
    build: { ...BUILDS.foxCub, height: 15, leg: 2.1, head: 11.4, ear: BUILDS.deer.ear },
    size: 1.05,
    colour: '#e6a060',
    coat: { bib: '#fff6e6', spots: '#fff6e6', paws: '#6a4a3c' },
    face: { eye: '#7a4a2a', ...CUTE, markings: { cheeks: '#fff6e6' } },
    ears: { inner: '#ffd9c4' },
    tail: { length: 7, halfWidth: 3.4, rise: 0.9, tip: '#fff' },
  },
  7011: {
    kind: 'quadruped',
    build: { ...BUILDS.foxCub, girth: 7.4, snout: [3.8, 3, 4.4], ear: BUILDS.wolf.ear },
    size: 1.08,
    colour: '#b8c4e0',
    coat: { bib: '#fff', paws: '#fff' },
    mane: '#f2f6ff',
    face: { eye: '#f0b030', ...CUTE, markings: { cheeks: '#fff', brows: '#fff' } },
    ears: { inner: '#fff', tip: '#4a5478' },
    tail: { length: 18, halfWidth: 4.6, rise: 0.2, tip: '#fff' },
  },
  7012: {
    ...PETS[7003],
    colour: '#4fd0c0',
    eye: '#1f4a7a',
    plumage: { breast: '#eafff0' },
    crest: { colour: '#5f9af5', length: 12, bead: '#ffe27a' },
    wings: {
      ...WING_CUTS.stubby,
      rows: [
        ['#2fb0c0', '#2f62d0'],
        ['#8ff0d0', '#2fb0c0'],
      ],
    },
    tail: { ...PETS[7003].tail, colour: '#2fb8b0', tip: '#4f7af0' },
  },
  7013: { kind: 'golem', size: 0.68, colour: '#d8c4a0', cover: '#9fd06a', glow: '#ffb03c' },
  7014: {
    kind: 'quadruped',
    build: {
      ...BUILDS.bearCub,
      girth: 7.8,
      leg: 2.9,
      snout: [3.4, 2.4, 1.2],
      ear: { base: [6.4, 6.4, -1], tip: [9.4, 15.5, -1], halfWidth: 4 },
    },
    size: 1.08,
    colour: '#fffaf0',
    nose: '#f0808c',
    coat: { shoulders: '#e0323e', spots: '#f5a23c' },
    face: { eye: '#5fb84a', ...CUTE, slit: true, markings: { blush: '#ffc8c0', brows: '#f5a23c' } },
    ears: { colour: '#f5a23c', inner: '#ffc8c4' },
    tail: { length: 22, halfWidth: 2.4, rise: 0.6, bands: '#f5a23c' },
  },
  7015: {
    kind: 'quadruped',
    build: { ...BUILDS.bearCub, height: 13.5, girth: 7.6, leg: 2.8, head: 11.6, ear: BUILDS.deer.ear },
    size: 1.08,
    colour: '#5fc8b0',
    coat: { belly: '#fff0c0', spots: '#ffe9a0', paws: '#e0a83c' },
    mane: '#ffc85a',
    horns: ['single', '#ffe9a0'],
    face: { eye: '#e0702a', ...CUTE, fangs: true, markings: { cheeks: '#fff6dc', brows: '#ffd24c' } },
    ears: { inner: '#ffe9b0' },
    tail: { length: 15, halfWidth: 4.4, rise: 0.7, colour: '#ffb03c', tip: '#fff0a8' },
  },
} satisfies Record<Exclude<IdOf<'pet'>, keyof typeof PETS>, Legend>;

/** The second form stands taller, and wears a collar, an embroidered cloth and a sash. */
function second(pet: Quadruped, cloth: string, hem: string, more: Partial<Legend & Quadruped> = {}): Legend {
  // Only height and length are stretched. Legs, girth, head and the other measures keep the first
  // form's numbers, so the body grows taller and longer without getting thicker.
  const { height, length } = pet.build;
  // A new object is made because builds are shared between pets and forms; writing to `pet.build`
  // would reshape the first form too. For 7015 the height goes from 13.5 to 16.2.
  const build = { ...pet.build, height: height * 1.2, length: length * 1.3 };
  // `more` comes last, so it can replace anything set here, even the sash or the size. It replaces
  // nested objects whole: a caller that wants to keep part of a tail must spread the old tail
  // itself, as 7102 does.
  return { ...pet, build, size: pet.size * 1.1, saddlecloth: { colour: cloth, hem }, sash: cloth, ...more };
}

/** The third has a wheel of its own sign, and walks on clouds. */
function third(
  pet: Quadruped,
  cloth: string,
  [charm, colour]: [Charm, string],
  more: Partial<Legend & Quadruped> = {},
): Legend {
  // The factors apply to the first form, not to the result of `second`, so they do not multiply:
  // the third form is 1.4 times the first height, not 1.2 times 1.4.
  const { height, length } = pet.build;
  // For 7015 this gives a height of 18.9, against 13.5 in the first form and 16.2 in the second.
  const build = { ...pet.build, height: height * 1.4, length: length * 1.6 };
  // `colour` goes to the wheel and also to the clouds underfoot. A `wheel` passed in `more`
  // replaces only the first of these: 7201 has a '#ffe27a' wheel but still walks on '#b8b0ff'
  // clouds.
  const wheel = { charm, colour, count: 8, radius: 20, scale: 0.75 };
  return {
    ...pet,
    build,
    size: pet.size * 1.2,
    saddlecloth: { colour: cloth, hem: cloth },
    wheel,
    underfoot: ['cloud', colour],
    ...more,
  };
}

/**
 * Wings for four-legged third forms, passed as `pinions`. One colour pair makes both rows: the
 * first runs from `root` to `tip`, the second from white to `root`, so the rows share a colour.
 */
const small = (root: string, tip: string) =>
  ({
    ...WING_CUTS.stubby,
    count: 7,
    length: 26,
    span: 12,
    fan: [-0.9, 0.9],
    rise: 0.8,
    sweep: 0.7,
    rows: [
      [root, tip],
      ['#fff', root],
    ],
  }) as const;
/**
 * The charm count stays at 8, so the gaps between charms widen with the radius; scaling by `radius
 * / 27` makes the charms grow in step. Radius 27 gives scale 1, the default 20 about 0.74, and 30
 * about 1.11.
 */
const halo = (charm: Charm, colour: string, radius = 20) => ({ charm, colour, count: 8, radius, scale: radius / 27 });
/**
 * Three charms for an `orbit`. No radius is given here, and the scale does not depend on one,
 * unlike in `halo`.
 */
const round = (charm: Charm, colour: string, scale = 0.7) => ({ charm, colour, count: 3, scale });

/**
 * These names point at the first-form objects themselves, not at copies, so the forms below must
 * spread them and never assign to them.
 */
const { 7001: RABBIT, 7002: FOX, 7003: CHICK, 7004: DRAGONET, 7005: PANDA, 7006: PIG, 7007: CUB, 7008: LANTERN } = PETS;
/**
 * `YOUNG_PETS` is checked with `satisfies` instead of being annotated, so each entry keeps its own
 * narrow type. That is what lets `FAWN` pass as a `Quadruped` and `WOLF.face` be spread. `KIRIN`
 * here is pet 7015, not the mount of the same name.
 */
const { 7009: TURTLE, 7010: FAWN, 7011: WOLF, 7012: BLUEBIRD, 7013: PEBBLE, 7014: CAT, 7015: KIRIN } = YOUNG_PETS;
/**
 * In 7103 and 7112 this follows the young bird's wings, so its cut wins over theirs. 7203 and 7212
 * start from it, lengthen the feathers from 26 to 33 and bring their own rows.
 */
const FLEDGED = { ...WING_CUTS.stubby, count: 8, length: 26, span: 13, rise: 0.6 } as const;
/**
 * Shared by the third forms of both birds. It has to follow the first form in the spread, or the
 * young bird's size and neck would win. The neck climbs through three points, from 4 to 18 in the
 * second number, and narrows from 7 to 5.6.
 */
const GROWN_BIRD = {
  size: 1.15,
  hover: 28,
  neck: [
    [0, 4, 6],
    [0, 11, 9],
    [0, 18, 10],
  ],
  neckRadii: [7, 5.6],
  head: 8.4,
} as const;

/**
 * 71xx is the second form and 72xx the third, and the last two digits match the 70xx first form:
 * 7110 and 7210 both grow from 7010. Not every entry inherits: 7204 is written out as a whole
 * dragon and takes nothing from `DRAGONET`. 7210 writes `coat` and `tail` in full, so the fawn's
 * bib is dropped. 7215 sets `horns` to `undefined` on purpose, since leaving the key out would let
 * the single horn of 7015 through; its antlers sit on the `dragonHead` instead.
 */
export const PET_FORMS: Record<IdOf<'petForm'>, Legend> = {
  7101: second(RABBIT, '#5fd0a4', '#2f9a7a', { ears: { inner: '#ffc0c4', tip: '#8fe0c0' } }),
  7201: third(RABBIT, '#7a72d8', ['star', '#b8b0ff'], {
    colour: '#f2f0ff',
    ears: { inner: '#d8d0ff', tip: '#8f86f0' },
    wheel: { ...halo('star', '#ffe27a', 24), count: 5, crescent: true, metal: '#ffe9a0' },
    pinions: small('#e0dcff', '#8f86f0'),
  }),
  7102: second(FOX, '#f5c34c', '#d9822c', { colour: '#6fb0f5', tail: { ...FOX.tail, count: 5, length: 28 } }),
  7202: third(FOX, '#3f6fd8', ['flame', '#4fb8ff'], {
    colour: '#f4f8ff',
    crown: '#4fb8ff',
    tail: { ...FOX.tail, count: 9, length: 33, tip: '#4fa0ff' },
    underfoot: ['flame', '#4fb8ff'],
  }),
  7103: {
    ...CHICK,
    size: 1.1,
    colour: '#f8682c',
    crest: { ...CHICK.crest, length: 14, bead: '#3fd0ff' },
    plumage: { breast: '#ffe6a8', ruff: '#fff0b8' },
    wings: { ...CHICK.wings, ...FLEDGED },
    tail: { ...CHICK.tail, length: 33 },
    orbit: round('flame', '#ff7a2e'),
  },
  7203: {
    ...CHICK,
    ...GROWN_BIRD,
    colour: '#ffc83c',
    crown: '#ff4d57',
    crest: { colour: '#f0482e', length: 16, bead: '#3fd0ff' },
    wings: {
      ...FLEDGED,
      length: 33,
      rows: [
        ['#ff7a2e', '#c81e3a'],
        ['#ffe07a', '#ff9a3c'],
      ],
      edge: '#ffe9a0',
    },
    tail: { ...CHICK.tail, colour: '#e8402c', length: 42, halfWidth: 3.2 },
    wheel: halo('flame', '#ff6a24'),
  },
  7104: {
    ...DRAGONET,
    size: 1.18,
    colour: '#3fc0a0',
    dark: '#1c7a70',
    girth: 5.2,
    sash: '#f5c95a',
    orbit: round('pearl', '#9fe8ff'),
  },
  7204: {
    kind: 'dragon',
    size: 0.66,
    colour: '#3f9ae6',
    belly: '#fff3cf',
    dark: '#1c4a9c',
    eye: '#ffd23c',
    mane: '#ff9a4c',
    antlers: '#f5c95a',
    mist: '#9fd0f5',
    wheel: halo('pearl', '#9fe8ff', 30),
  },
  7105: second(PANDA, '#5fb84a', '#2f7a3c', { orbit: round('petal', '#7fd85a', 0.6) }),
  7205: third(PANDA, '#e0a83c', ['pearl', '#8fe0b8'], { crown: '#5fd0a4', barding: '#3f8f6a', sash: '#f0c050' }),
  7106: second(PIG, '#e0323e', '#a01c2c', { colour: '#ffd4a8' }),
  7206: third(PIG, '#e0323e', ['coin', '#ffd24c'], {
    colour: '#ffd86a',
    nose: '#f5a05a',
    crown: '#ff4d57',
    pinions: small('#fff6dc', '#ffb84c'),
  }),
  7107: second(CUB, '#3f7ad8', '#27489c', { colour: '#ff9a3c', face: { ...CUB.face, fangs: true } }),
  7207: third(CUB, '#c8324a', ['ray', '#8fd0ff'], {
    colour: '#f6f8ff',
    face: { ...CUB.face, eye: '#3fc0ff', eyes: 'angry', fangs: true },
    barding: '#8fa8d8',
    pinions: small('#dfe9fb', '#3f5fa8'),
  }),
  7108: { ...LANTERN, size: 0.74, colour: '#ffe6ee', hem: '#f0608a', wisp: '#ff8fb0', underfoot: ['lotus', '#ff8fb0'] },
  7208: {
    ...LANTERN,
    size: 0.82,
    colour: '#ffe9a0',
    hem: '#e0323e',
    wisp: '#ff7a2e',
    underfoot: ['lotus', '#ffb03c'],
    wheel: halo('flame', '#ff8a2e', 27),
    sash: '#e0323e',
  },
  7109: {
    ...TURTLE,
    size: 1.4,
    colour: '#8fd8d8',
    nose: '#5fb0b8',
    shell: { colour: '#2f7ac0', seam: '#f0d070', peaks: '#8ff0e0' },
    sash: '#5fd0e6',
  },
  7209: {
    ...TURTLE,
    size: 1.56,
    colour: '#f0d890',
    nose: '#d0a860',
    crown: '#5fd0a4',
    shell: { colour: '#3a4a78', seam: '#f0c050', peaks: '#5fd88a' },
    wheel: halo('crystal', '#7fe0b0', 16),
    underfoot: ['cloud', '#9fe0d0'],
  },
  7110: second(FAWN, '#e0506a', '#a82c48', { antlers: '#b8784a' }),
  7210: third(FAWN, '#4fc0b0', ['petal', '#ff9ac0'], {
    colour: '#fff8f0',
    coat: { spots: '#f07fb0', socks: '#7fc8f0', paws: '#f0c050' },
    antlers: '#f5d47a',
    tail: { count: 3, length: 18, halfWidth: 3.6, rise: 0.7, tip: '#b48cff' },
    sash: '#b48cff',
  }),
  7111: second(WOLF, '#4fb0e6', '#2a62b0', { colour: '#eef4ff', mane: '#a8d4f5' }),
  7211: third(WOLF, '#c8d4f0', ['crystal', '#9fd0ff'], {
    colour: '#4a54a0',
    mane: '#dfe8ff',
    face: { ...WOLF.face, eye: '#7ff0ff', eyes: 'angry', fangs: true },
    wheel: { ...halo('crystal', '#bfe8ff', 23), count: 5, crescent: true, metal: '#fff6d2' },
    tail: { ...WOLF.tail, count: 3, length: 26 },
  }),
  7112: {
    ...BLUEBIRD,
    size: 1.1,
    colour: '#3fb0e6',
    plumage: { breast: '#eafff0', ruff: '#fff' },
    wings: { ...BLUEBIRD.wings, ...FLEDGED },
    tail: { ...BLUEBIRD.tail, length: 33 },
    orbit: round('pearl', '#9fe8ff'),
  },
  7212: {
    ...BLUEBIRD,
    ...GROWN_BIRD,
    colour: '#eaf8ff',
    crown: '#4fd0ff',
    crest: { ...BLUEBIRD.crest, length: 16 },
    wings: {
      ...FLEDGED,
      length: 33,
      rows: [
        ['#3fc0d0', '#7a4fe0'],
        ['#eaffff', '#5fd8d0'],
      ],
      edge: '#fff',
    },
    tail: { ...BLUEBIRD.tail, length: 42, halfWidth: 3.2 },
    wheel: halo('petal', '#6fe0d0'),
  },
  7113: { ...PEBBLE, size: 0.78, colour: '#8fd8b0', cover: '#eafff0', glow: '#ffe27a', crystals: '#4fe0a0' },
  7213: {
    ...PEBBLE,
    size: 0.86,
    colour: '#f0e8f8',
    cover: '#f5cc5a',
    glow: '#ff6fb0',
    cracks: 2,
    crystals: '#b48cff',
    wheel: halo('crystal', '#ff9ad0', 28),
    orbit: round('crystal', '#6fd8ff', 1),
  },
  7114: second(CAT, '#e0323e', '#a01c2c', { orbit: round('coin', '#ffd24c') }),
  7214: third(CAT, '#2fa080', ['coin', '#ffd24c'], {
    colour: '#ffe08a',
    crown: '#5fd0a4',
    tail: { ...CAT.tail, count: 3, length: 27, bands: '#fff6dc' },
    sash: '#e0323e',
  }),
  7115: second(KIRIN, '#e0503c', '#a02c2c', { colour: '#4fa8e0', underfoot: ['cloud', '#bfe0ff'] }),
  7215: third(KIRIN, '#c8243c', ['ray', '#ffd24c'], {
    colour: '#f5c84a',
    horns: undefined,
    dragonHead: { colour: '#f5c84a', belly: '#fff6dc', eye: '#3fd0c0', mane: '#f0502e', antlers: '#fff0c0' },
    tail: { ...KIRIN.tail, count: 3, length: 22, colour: '#f0502e' },
    underfoot: ['flame', '#ff7a2e'],
  }),
};
