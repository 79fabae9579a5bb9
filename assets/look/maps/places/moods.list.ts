/** Moods that one place and its battle ground share. Here, and not in `world/`, a new one redraws no other place. */
import { DUSK, HAUNTED, HEAVEN, MARKET_DAY, type Mood, SPRING } from '../world/moods';

/**
 * The spread must come first, or the base would overwrite the changes. It is shallow: a list or
 * object named here replaces that of the base whole. Colour lists run from dark to light, with
 * four shades for grass, three for rock and water and two for slab and dirt.
 */
export const TOURNEY: Mood = {
  ...MARKET_DAY,
  slab: ['#d8b890', '#f2dfbc'],
  rock: ['#8a7c78', '#c0a888', '#ecd8ac'],
  swept: true,
};

/**
 * As `tone` is replaced whole, it has to give all its numbers, even those that equal the base.
 */
export const STARLIT: Mood = {
  ...HEAVEN,
  slab: ['#a4b0d0', '#ccd4ea'],
  sunlight: '#b4c4f4',
  shade: '#5860a8',
  sky: '#b0bcf4',
  fog: '#2c3474',
  tone: { saturation: 1.16, gamma: 1, contrast: 0.32 },
  lamps: 1.2,
  windows: 1,
};

export const STEPPE: Mood = {
  ...SPRING,
  grass: ['#94a458', '#b0b864', '#ccc878', '#e8dc9c'],
  rock: ['#7c8088', '#aca898', '#dcd0b0'],
  slab: ['#bcb4a4', '#dcd4c0'],
  dirt: ['#bc9468', '#dcbc90'],
  sunlight: '#ffefd0',
  plants: { grass: 6, pebble: 2, yellowFlower: 0.6, boulder: 0.1 },
};

export const AUTUMN: Mood = {
  ...SPRING,
  grass: ['#9cb050', '#c0c45c', '#dcd070', '#f4e49c'],
  rock: ['#8c8c84', '#c0b08c', '#ecd8a8'],
  sunlight: '#fff0d0',
  fog: '#f8ecc8',
  plants: { grass: 8, reed: 2, yellowFlower: 2, whiteFlower: 1, pebble: 0.5, azalea: 0.1, boulder: 0.05 },
};

/**
 * The plants are cut down to pebbles and boulders, and the cliffs name the same two kinds. Without
 * those two entries the cliffs would keep what the base mood grows on them.
 */
export const SCORCHED: Mood = {
  ...HAUNTED,
  grass: ['#4c3840', '#604448', '#785450', '#a07860'],
  rock: ['#34283c', '#5c4450', '#94706c'],
  slab: ['#74646c', '#9c888c'],
  dirt: ['#8c6454', '#ac8468'],
  water: ['#ff5410', '#ff8c1c', '#ffe070'],
  sunlight: '#ffd0b0',
  shade: '#84588c',
  sky: '#ffc8b0',
  fog: '#8c3c38',
  mist: 0.12,
  stoneTint: [0.66, 0.54, 0.58],
  plants: { pebble: 6, boulder: 0.2 },
  cliffGrass: 'pebble',
  cliffBush: 'boulder',
};

export const SNOWBOUND: Mood = {
  ...SPRING,
  grass: ['#c4d8e8', '#dce8f2', '#eef4f8', '#ffffff'],
  rock: ['#5c7c9c', '#94acc4', '#dce8f0'],
  slab: ['#94a4b8', '#bcc8d4'],
  dirt: ['#a09c9c', '#c0bab4'],
  water: ['#3c88b8', '#74c0dc', '#d0f4f8'],
  sunlight: '#fffaf0',
  tone: { saturation: 1.04, gamma: 1, contrast: 0.26 },
  swept: true,
  plants: { pebble: 3, boulder: 0.2 },
  cliffGrass: 'pebble',
  cliffBush: 'boulder',
};

/**
 * Dusk colours under the sun of spring: a change to `SPRING.sun` reaches this mood and `TEMPLE`
 * too.
 */
export const GILDED: Mood = {
  ...DUSK,
  slab: ['#d4c0a4', '#f0e4cc'],
  sun: SPRING.sun,
  sunlight: '#ffe8c0',
  shade: '#9888bc',
  sky: '#f0e0f0',
  lamps: 0.6,
  swept: true,
};

export const TEMPLE: Mood = {
  ...DUSK,
  grass: ['#8c7ca0', '#a890ac', '#c4a4b0', '#e8c8c0'],
  rock: ['#5c5480', '#94809c', '#d8b8ac'],
  slab: ['#b8a890', '#e4d0ac'],
  water: ['#4a3c98', '#8068c8', '#d8b8f0'],
  sun: SPRING.sun,
  swept: true,
  plants: { pebble: 2, yellowFlower: 1, boulder: 0.2 },
  cliffGrass: 'pebble',
  cliffBush: 'boulder',
};
