/*
 * Describes the looks of immortals as plain tables, one for each group and keyed by id, so the
 * compiler asks for an entry for each id of that group. An entry is put together by spreading
 * fragments: the helpers below give face, cloud and wings, `gown`, `robe` and `tunic` give the
 * clothes, and the gear lists give weapons. Whatever stands later in an entry replaces an earlier
 * field of the same name as a whole, without merging what is inside. All of this runs once, when
 * the module loads, so the imported lists must be filled by then.
 */
import type { Immortal } from '../person/immortal';
import type { IdOf } from '../roster';
import { PETALLED, WEAPONS, WINGS } from './gear.list';
import { gown, robe, tunic } from './outfits';
import { SPIRIT_WEAPONS } from './relics.list';

/**
 * Gives sex, skin and a full face. `more` is spread last, so its fields win, and a list in it
 * replaces the default list: `marks: ['dot']` for 8101 leaves a dot and no flower, and the empty
 * list for 8601 leaves no mark. Changes to the face belong in `more`, because a separate `face`
 * written after the spread in an entry would drop the eye, brow and lip set here. `as const` keeps
 * words such as 'woman' as literal types, where a plain return would widen them to string.
 */
const lady = (eye: string, more: Partial<Immortal['face']> = {}) =>
  ({
    sex: 'woman',
    skin: '#ffe9dc',
    face: { eye, brow: '#4a2f3c', lip: '#d9485c', marks: ['flower'], ...more },
  }) as const;
/**
 * Returns a fragment with the single field `afloat`, ready to spread into an entry. An immortal
 * has one `afloat`, so a second one later in the same entry would replace the cloud. The eight
 * heavenly fairies use this; entries elsewhere that ride a cloud, a lotus or a whirl write the
 * field out.
 */
const onCloud = (colour: string) => ({ afloat: { on: 'cloud', colour } }) as const;
/**
 * Starts from `PETALLED` and replaces its rows, edge and finish; fields not named here stay as
 * they are there. The root colour serves twice, at the start of the first row and at the end of
 * the second, which ties the two rows together: `gauze('#b8f5c8', '#3fc09a')` gives a row from
 * '#b8f5c8' to '#3fc09a' and one from '#fff' to '#b8f5c8'. The new `finish` replaces the old one
 * entirely, so any other setting it held has to be repeated here to survive.
 */
const gauze = (root: string, tip: string) =>
  ({
    ...PETALLED,
    rows: [
      [root, tip],
      ['#fff', root],
    ],
    edge: '#fff',
    finish: { glow: 0.4 },
  }) as const;
/**
 * Bluish shade and white shine for hair that is nearly white, as on 8103 and 8152. It holds
 * neither `colour` nor `tip`, so its place within a `hair` object does not disturb those. The
 * cream hair of 8501 sets a warmer shade of its own instead.
 */
const PALE = { shade: '#a4a8dc', shine: '#fff' };

/** All ride a cloud. With the grade come a sash, then wings, then a wheel. */
export const HEAVENLY_FAIRIES: Record<IdOf<'heavenlyFairy'>, Immortal> = {
  8101: {
    ...lady('#1fb0a8', { eyes: 'round', marks: ['dot'] }),
    ...gown('#7fe0cf', '#1f8f94', '#f2a04a', 'wave'),
    ...onCloud('#9fe0e6'),
    hair: { style: 'buns', colour: '#2f4a5c', fringe: 'full', length: 34, sideLocks: 18, band: '#4fd0c0' },
    weapon: WEAPONS[4002],
  },
  8102: {
    ...lady('#e0508a', { mouth: 'kind' }),
    ...gown('#ffb0c4', '#e0507a', '#6fc88a', 'flower'),
    ...onCloud('#ffc0d4'),
    hair: { style: 'pony', colour: '#f08aa8', fringe: 'side', length: 40, sideLocks: 18 },
    headwear: { flowers: { colour: '#fff0f2', small: '#ff7f9c' } },
    weapon: WEAPONS[4007],
  },
  8103: {
    ...lady('#4f8ae6', { eyes: 'keen' }),
    ...gown('#b8d8fa', '#4a72c0', '#8f8ae0', 'cloud'),
    ...onCloud('#b0c8f5'),
    hair: { style: 'half', colour: '#f0f4ff', ...PALE, fringe: 'split', length: 46, sideLocks: 24 },
    headwear: { coronet: { metal: '#dfe8f8', gem: '#4fa8ff' } },
    sash: '#8fc0f5',
    weapon: WEAPONS[4001],
  },
  8104: {
    ...lady('#c8902a'),
    ...gown('#ffd86a', '#d9822c', '#d8323e', 'key'),
    ...onCloud('#ffe0a0'),
    hair: { style: 'loops', colour: '#6a3f2a', fringe: 'wisps', length: 42, sideLocks: 20 },
    headwear: { flowers: { colour: '#ffc23c' } },
    sash: '#ffb04c',
    weapon: { ...WEAPONS[4002], colour: '#ffc23c' },
  },
  8105: {
    ...lady('#2f9a5a', { eyes: 'gentle' }),
    ...gown('#a8e68a', '#2f8f5a', '#f57fa0', 'flower'),
    ...onCloud('#b8ecc0'),
    hair: { style: 'loose', colour: '#24443c', tip: '#4fb88a', fringe: 'full', length: 48, sideLocks: 24 },
    headwear: { flowers: { colour: '#ff9ab8' } },
    wings: gauze('#b8f5c8', '#3fc09a'),
    weapon: { ...WEAPONS[4004], colour: '#ff9ab8' },
  },
  8106: {
    ...lady('#a04fe0', { eyeShadow: '#b06ae0' }),
    ...gown('#c9a2f5', '#7238c0', '#ff7fb0', 'cloud'),
    ...onCloud('#d4b8fa'),
    hair: { style: 'loops', colour: '#4a2f78', tip: '#c060d0', fringe: 'side', length: 48, sideLocks: 24 },
    headwear: { hairpin: { colour: '#f0c050', gem: '#ff7fb0' } },
    wings: gauze('#d8b8ff', '#ff8fd0'),
    orbit: { charm: 'petal', colour: '#e0a8ff', count: 3, scale: 0.7 },
    weapon: { ...WEAPONS[4001], colour: '#d0a8ff', handle: '#4a2f78' },
  },
  8107: {
    ...lady('#e0702a', { eyes: 'keen', marks: ['flame'] }),
    ...gown('#ff8a5a', '#c0243a', '#f0c050', 'flame'),
    ...onCloud('#ffc0a0'),
    hair: { style: 'pony', colour: '#8c2428', tip: '#ff8a3c', fringe: 'wisps', length: 46, sideLocks: 22 },
    headwear: { crown: { gem: '#ff4d57' } },
    wings: gauze('#ffc27a', '#f0482e'),
    wheel: { charm: 'petal', colour: '#ff6a3c', count: 8, radius: 29, scale: 0.8 },
    weapon: { ...WEAPONS[4002], colour: '#ff5a3c' },
  },
  8108: {
    ...lady('#5fc0ff', { eyeShadow: '#5a6ae0', marks: ['dot'] }),
    ...gown('#5f78e0', '#232a78', '#f0c050', 'cloud'),
    ...onCloud('#9aa8f5'),
    hair: { style: 'loose', colour: '#262a60', tip: '#7fb8ff', fringe: 'split', length: 52, sideLocks: 26 },
    headwear: { crown: { metal: '#dfe8f8', gem: '#5fc0ff', beads: true } },
    wings: gauze('#8fa8ff', '#3a3fb8'),
    wheel: { charm: 'star', colour: '#ffe27a', count: 7, radius: 31, metal: '#cfe0ff' },
    orbit: { charm: 'star', colour: '#9fd8ff', count: 4, scale: 0.7 },
    weapon: { ...WEAPONS[4004], colour: '#ffe27a', handle: '#232a78' },
  },
};

/** Taller, on a lotus, with feathered wings. */
export const MERGED_FAIRIES: Record<IdOf<'mergedFairy'>, Immortal> = {
  8151: {
    ...lady('#d8871f', { eyes: 'keen', eyeShadow: '#f0704a' }),
    ...gown('#f5604a', '#a01c34', '#f0c050', 'cloud'),
    size: 1.08,
    afloat: { on: 'lotus', colour: '#ffb03c' },
    hair: { style: 'loops', colour: '#2d2030', fringe: 'wisps', length: 52, sideLocks: 24 },
    headwear: { crown: { gem: '#4fd0ff', height: 13, beads: true } },
    wings: { ...WINGS[4106], span: 24 },
    wheel: { charm: 'ray', colour: '#ffd24c', count: 14, radius: 31, scale: 0.8 },
    weapon: WEAPONS[4006],
  },
  8152: {
    ...lady('#8f7ff0', { eyes: 'gentle', eyeShadow: '#8f9af0' }),
    ...gown('#d4d0fa', '#6a62c8', '#4fc0e6', 'wave'),
    size: 1.08,
    afloat: { on: 'lotus', colour: '#8fb8ff' },
    hair: { style: 'loose', colour: '#f6f6ff', ...PALE, tip: '#b8a8ff', fringe: 'split', length: 54, sideLocks: 26 },
    headwear: { crown: { metal: '#dfe8f8', gem: '#a06af0', height: 13, beads: true } },
    wings: { ...WINGS[4101], span: 24, length: 50, bone: '#dfe8f8' },
    wheel: { charm: 'crystal', colour: '#b8a8ff', count: 7, radius: 33, metal: '#fff6d2', crescent: true },
    orbit: { charm: 'pearl', colour: '#e6f0ff', count: 4 },
    weapon: { ...WEAPONS[4004], colour: '#fff6d2', handle: '#8f86d8' },
  },
};

/**
 * A small body with a head enlarged against it, which reads as a child and not as a distant adult.
 * The four children spread it first, so they keep one height between them, and an entry could
 * still set its own `size` after it. For comparison, the merged fairies stand at 1.08.
 */
const CHILD = { size: 0.68, headScale: 1.16 };
/**
 * Returns a whole face in which just the eye colour varies. To change more, an entry spreads the
 * result into a new `face` and overrides there, as 8211 does: it takes the smirk and the flame but
 * keeps the round eyes, the brow and the blush of 0.7. Writing `mouth` beside `face` instead of
 * inside it would not reach the face.
 */
const childish = (eye: string) =>
  ({ eye, brow: '#3a2a2c', eyes: 'round', mouth: 'kind', blush: 0.7, marks: ['dot'] }) as const;

/**
 * The first two children have nothing to float on, while 8211 and 8212 add a cloud or a lotus, a
 * sash and an orbit. The weapon of 8201 is a copy with its own colour and size, so the entry in
 * `WEAPONS` stays as it was. The other three point at the shared entry itself, and 8202 holds the
 * same object as 8102, so these must not be altered in place.
 */
export const FAIRY_CHILDREN: Record<IdOf<'fairyChild'>, Immortal> = {
  8201: {
    ...CHILD,
    sex: 'man',
    face: childish('#b8762a'),
    ...tunic('#ffd25a', '#d9822c', '#d8323e', 'cloud'),
    hair: { style: 'topknot', colour: '#33282c', fringe: 'full' },
    accessories: { beads: { colour: '#f0c050' } },
    weapon: { ...WEAPONS[4001], colour: '#ffe9a0', size: 1.4 },
  },
  8202: {
    ...CHILD,
    sex: 'woman',
    face: childish('#2fa87a'),
    ...tunic('#b8f0d4', '#2fa080', '#ff7f9c', 'flower'),
    hair: { style: 'buns', colour: '#3a2c34', fringe: 'full', sideLocks: 14, band: '#ff7f9c' },
    accessories: { streamers: { colour: '#ff9ab8', hem: '#fff0f2' } },
    weapon: WEAPONS[4007],
  },
  8211: {
    ...CHILD,
    sex: 'man',
    face: { ...childish('#f08a1f'), mouth: 'smirk', marks: ['flame'] },
    ...tunic('#f0503c', '#9c1c2c', '#f0c050', 'flame'),
    hair: { style: 'buns', colour: '#b8302a', tip: '#ff9a3c', fringe: 'wisps', band: '#f0c050' },
    afloat: { on: 'cloud', colour: '#ff9a5a' },
    sash: '#f03a3a',
    orbit: { charm: 'flame', colour: '#ff7a2e', count: 3 },
    weapon: WEAPONS[4003],
  },
  8212: {
    ...CHILD,
    sex: 'woman',
    face: childish('#2f9ae6'),
    ...gown('#ff9a7a', '#e0483c', '#3fb0d8', 'scale'),
    hair: { style: 'loops', colour: '#2f5080', tip: '#5fd0e6', fringe: 'full', length: 30, sideLocks: 16 },
    headwear: { horns: { kind: 'stub', colour: '#ffc0b0' } },
    afloat: { on: 'lotus', colour: '#ff8fb0' },
    sash: '#6fd0f0',
    orbit: { charm: 'pearl', colour: '#9fe8ff', count: 4 },
    weapon: WEAPONS[4002],
  },
};

/** Skin, hair, whirl and wheel are all of the element. */
export const COMPANIONS: Record<IdOf<'companion'>, Immortal> = {
  8501: {
    sex: 'man',
    skin: '#fff0d0',
    face: { eye: '#f0b020', brow: '#b8964a', eyes: 'keen', marks: ['thirdEye'] },
    ...robe('#fff6dc', '#d9a23c', '#a8741f', 'key'),
    hair: {
      style: 'pony',
      colour: '#fff0b8',
      shade: '#d0a860',
      shine: '#fff',
      fringe: 'split',
      length: 44,
      sideLocks: 18,
    },
    headwear: { coronet: { gem: '#fff' } },
    accessories: { pauldrons: { colour: '#f0cc6a' } },
    afloat: { on: 'whirl', colour: '#ffc83c' },
    wheel: { charm: 'ray', colour: '#ffe9a0', count: 10, radius: 28 },
    weapon: SPIRIT_WEAPONS[8501],
  },
  8502: {
    sex: 'woman',
    skin: '#eef8d8',
    face: { eye: '#3fa83a', brow: '#3a5a2c', eyes: 'gentle', mouth: 'kind', marks: ['freckles'] },
    ...robe('#8fd86a', '#2a7a44', '#f5e6a2', 'flower'),
    hair: { style: 'loose', colour: '#3f9a4c', tip: '#c8f06a', fringe: 'side', length: 46, sideLocks: 22 },
    headwear: { horns: { kind: 'demon', colour: '#9a6a3c' }, flowers: { colour: '#fff6c0' } },
    afloat: { on: 'whirl', colour: '#5fd04a' },
    wheel: { charm: 'petal', colour: '#6fd84a', count: 10, radius: 28, metal: '#a8783c' },
    weapon: SPIRIT_WEAPONS[8502],
  },
  8503: {
    sex: 'woman',
    skin: '#e2f2ff',
    face: { eye: '#1f7fe0', brow: '#1f3a6a', lip: '#7a8ae0', marks: ['dot'] },
    ...robe('#5fc0f5', '#1c4aa0', '#e6faff', 'wave'),
    hair: { style: 'loops', colour: '#2f72d0', tip: '#9ff0ff', fringe: 'split', length: 50, sideLocks: 24 },
    headwear: { horns: { kind: 'stub', colour: '#bff0ff' } },
    afloat: { on: 'whirl', colour: '#3fa8ff' },
    wheel: { charm: 'pearl', colour: '#7fe0ff', count: 9, radius: 28, metal: '#9fd0ff', scale: 1.3 },
    weapon: SPIRIT_WEAPONS[8503],
  },
  8504: {
    sex: 'man',
    skin: '#ffd4b0',
    face: { eye: '#ffb020', brow: '#a8241c', eyes: 'keen', mouth: 'smirk', fangs: true, marks: ['flame'] },
    ...robe('#f0582e', '#8c1424', '#ffd24c', 'flame'),
    hair: { style: 'half', colour: '#e8401f', tip: '#ffd24c', fringe: 'wisps', length: 38, sideLocks: 16 },
    headwear: { horns: { kind: 'stub', colour: '#ffd27a' } },
    afloat: { on: 'whirl', colour: '#ff6a24' },
    wheel: { charm: 'flame', colour: '#ff6a24', count: 9, radius: 28, scale: 1.2 },
    weapon: SPIRIT_WEAPONS[8504],
  },
  8505: {
    sex: 'man',
    skin: '#dcb088',
    bulk: 1.25,
    face: { eye: '#e0a030', brow: '#3a281c', eyes: 'narrow', mouth: 'stern', browWidth: 1.8, jaw: 1.15 },
    ...robe('#b8884c', '#5a3a24', '#f0d08a', 'key'),
    hair: { style: 'short', colour: '#5a4030', fringe: 'combed' },
    headwear: { horns: { kind: 'ox', colour: '#d8c098' } },
    accessories: { pauldrons: { colour: '#8a7a68' }, beads: { colour: '#f0a83c' } },
    afloat: { on: 'whirl', colour: '#d09a4a' },
    wheel: { charm: 'crystal', colour: '#f0a83c', count: 8, radius: 30, metal: '#a8845a', scale: 1.1 },
    weapon: SPIRIT_WEAPONS[8505],
  },
};

/** In the colours of the five qualities; `petals` is of the lotus that carries her. */
export const GODDESSES: Record<IdOf<'goddess'>, Immortal & { petals: string }> = {
  8601: {
    ...lady('#3f9a4a', { eyes: 'round', mouth: 'kind', marks: [] }),
    ...gown('#9fe08a', '#2f9a4a', '#f5d47a', 'flower'),
    petals: '#7fd88a',
    hair: { style: 'buns', colour: '#3f3230', fringe: 'full', length: 30, sideLocks: 18, band: '#4fc07a' },
  },
  8602: {
    ...lady('#2f8ae0', { eyes: 'gentle' }),
    ...gown('#8fcdf8', '#1f72c8', '#fff0f2', 'wave'),
    petals: '#6fb8f8',
    hair: { style: 'half', colour: '#283a60', fringe: 'side', length: 36, sideLocks: 22 },
    headwear: { flowers: { colour: '#bfe8ff' } },
    sash: '#6fc0f5',
  },
  8603: {
    ...lady('#b04fe0'),
    ...gown('#dca2f5', '#9230c0', '#ffd36b', 'cloud'),
    petals: '#cf7ff5',
    hair: { style: 'loops', colour: '#43285c', fringe: 'full', length: 38, sideLocks: 22 },
    headwear: { flowers: { colour: '#f5a0ff' } },
    sash: '#d07ff0',
    orbit: { charm: 'petal', colour: '#f0b0ff', count: 4, scale: 0.7 },
  },
  8604: {
    ...lady('#e0862a', { eyeShadow: '#f0904a' }),
    ...gown('#ffc06a', '#e8641f', '#d8323e', 'cloud'),
    petals: '#ffa03c',
    hair: { style: 'loops', colour: '#5a3024', fringe: 'wisps', length: 40, sideLocks: 22 },
    headwear: { crown: { gem: '#ff8a3c' } },
    sash: '#ff9a4c',
    wheel: { charm: 'ray', colour: '#ffd24c', count: 12, radius: 29, scale: 0.7 },
  },
  8605: {
    ...lady('#d8302a', { eyes: 'keen', eyeShadow: '#f0504a' }),
    ...gown('#f8585a', '#b0142c', '#f0c050', 'flame'),
    petals: '#ff4a5a',
    hair: { style: 'loops', colour: '#281c28', fringe: 'split', length: 42, sideLocks: 24 },
    headwear: { crown: { gem: '#ff4d57', height: 13, beads: true } },
    wings: WINGS[4106],
    wheel: { charm: 'flame', colour: '#ff7a2e', count: 9, radius: 31 },
    orbit: { charm: 'star', colour: '#ffe27a', count: 4, scale: 0.7 },
  },
};
