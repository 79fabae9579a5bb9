import type { Vec3 } from '../geometry/math';
import type { GrownKind } from '../things/catalogue';

/** How often each kind turns up against the others. */
export type Mixture = Partial<Record<GrownKind, number>>;

/** The colours, light and small plants of a map. Lists of colours run from dark to light. */
export interface Mood {
  grass: readonly [string, string, string, blades: string];
  rock: readonly [string, string, string];
  slab: readonly [string, string];
  dirt: readonly [string, string];
  water: readonly [string, string, string];
  /** Towards the sun. */
  sun: Vec3;
  sunlight: string;
  shade: string;
  sky: string;
  fog: string;
  tone: { saturation: number; gamma: number; contrast: number; lift?: Vec3 };
  /** Fog that thickens from one height down to another. */
  haze?: { from: number; to: number; density: number };
  /** Density of drifting patches of fog. */
  mist?: number;
  /** Strength of lamps and glowing things; unlit when absent. */
  lamps?: number;
  /** How brightly windows shine. */
  windows?: number;
  /** Multiplies the colour of stairs, bridges and statues. */
  stoneTint?: Vec3;
  /** No moss between the bricks. */
  swept?: boolean;
  plants: Mixture;
  cliffGrass?: GrownKind;
  cliffBush?: GrownKind;
}

/** From the upper left front, as for the figures. */
const DAY_SUN: Vec3 = [-0.52, 0.68, 0.5];

export const SPRING: Mood = {
  grass: ['#6fb066', '#8cc46e', '#abd37c', '#d6ea9c'],
  rock: ['#6c9c96', '#a6c3a6', '#e6dcb4'],
  slab: ['#d8cdb2', '#f0e8d2'],
  dirt: ['#d2ab74', '#ecd0a0'],
  water: ['#2b9ab0', '#4cc0c4', '#98e6d6'],
  sun: DAY_SUN,
  sunlight: '#fff6de',
  shade: '#9eaed6',
  sky: '#e0f4ff',
  fog: '#d9f2ea',
  tone: { saturation: 1.06, gamma: 0.93, contrast: 0.26 },
  plants: {
    grass: 10,
    reed: 2,
    whiteFlower: 1.4,
    pinkFlower: 1,
    yellowFlower: 1,
    blueFlower: 0.4,
    pebble: 0.5,
    bush: 0.14,
    bloom: 0.1,
    azalea: 0.06,
    boulder: 0.05,
  },
};

export const MARKET_DAY: Mood = {
  grass: ['#7fb25a', '#9cc464', '#b8d474', '#dcea9a'],
  rock: ['#6f8a8a', '#a3b09c', '#d9cfae'],
  slab: ['#cfc5ae', '#ebe3ce'],
  dirt: ['#cfa873', '#e8cb9c'],
  water: ['#2588a0', '#48b4b8', '#96dccc'],
  sun: DAY_SUN,
  sunlight: '#fff5de',
  shade: '#9eaad4',
  sky: '#e6f2ff',
  fog: '#e8f0e0',
  tone: SPRING.tone,
  plants: { grass: 8, reed: 1, whiteFlower: 1, pinkFlower: 1.4, yellowFlower: 0.8, pebble: 0.3 },
};

export const DUSK: Mood = {
  grass: ['#6f9a58', '#86aa5e', '#a2b868', '#c8cc8a'],
  rock: ['#6a7488', '#9a9498', '#d2b49c'],
  slab: ['#a9a3b6', '#cdc4ca'],
  dirt: ['#b98d68', '#d8b48a'],
  water: ['#2d6488', '#5a94a4', '#c8b8a8'],
  sun: [-0.74, 0.52, 0.42],
  sunlight: '#ffd2a6',
  shade: '#7472ae',
  sky: '#c8c0f0',
  fog: '#e0a890',
  tone: { saturation: 1.12, gamma: 0.98, contrast: 0.3 },
  lamps: 1.35,
  windows: 0.9,
  plants: { grass: 8, pinkFlower: 1 },
};

export const HAUNTED: Mood = {
  grass: ['#28565a', '#336a62', '#43806c', '#7cb894'],
  rock: ['#35405e', '#56607e', '#8a8aa6'],
  slab: ['#74768e', '#9a9aae'],
  dirt: ['#5e5670', '#80748a'],
  water: ['#1f6484', '#37989e', '#86ecd6'],
  sun: [-0.58, 0.74, 0.34],
  sunlight: '#c4d4f2',
  shade: '#6468a8',
  sky: '#c4d0fa',
  fog: '#4c5a8c',
  tone: { saturation: 1.16, gamma: 0.92, contrast: 0.34, lift: [0.012, 0.008, 0.03] },
  mist: 0.2,
  lamps: 1,
  windows: 0.9,
  stoneTint: [0.6, 0.62, 0.78],
  plants: { darkGrass: 11, darkReed: 3, pebble: 0.8 },
  cliffGrass: 'darkLip',
  cliffBush: 'darkBush',
};

export const HEAVEN: Mood = {
  grass: ['#7cb866', '#98ca6c', '#b8da80', '#e0f0a8'],
  rock: ['#6a9cb8', '#a4c4cc', '#ece6cc'],
  slab: ['#cfd9dc', '#f2f5f0'],
  dirt: ['#d8c49c', '#f0e2c0'],
  water: ['#2f9cc0', '#62c8d4', '#b4f0e8'],
  sun: DAY_SUN,
  sunlight: '#fffaec',
  shade: '#9aaada',
  sky: '#e8f4ff',
  fog: '#e4f4fb',
  tone: { saturation: 1.1, gamma: 0.95, contrast: 0.24 },
  haze: { from: -60, to: -330, density: 0.94 },
  swept: true,
  plants: { grass: 8, whiteFlower: 2, blueFlower: 1.4, pinkFlower: 1 },
};
