/*
 * Describes treasures, spirits, auras, king wings and spirit weapons as data keyed by roster id.
 * The tables share a few types: small objects are a `Trinket`, anything that circles or stands
 * around a figure is an `Aura`, and the rest reuse the wing and weapon types of the ordinary gear.
 * Each `Record` needs an entry for every id of its kind, so a new roster id also needs a look
 * here.
 */
import type { Weapon } from '../gear/weapons';
import type { Wings } from '../gear/wings';
import type { Aura } from '../relic/auras';
import type { Trinket } from '../relic/treasures';
import type { IdOf } from '../roster';
import { FEATHERED } from './gear.list';

export const TREASURES: Record<IdOf<'treasure'>, Trinket> = {
  4301: { shape: 'gourd', colour: '#9a4fd0', accent: '#7fe0ff' },
  4302: { shape: 'bell', colour: '#2f9a8a', accent: '#5fd8ff' },
  4303: { shape: 'pagoda', colour: '#3f8fe0', accent: '#ffe27a' },
  4304: { shape: 'cauldron', colour: '#b8283c', accent: '#ff7a2e' },
};

/**
 * Both entries have the same shape, so only the colours and `grand` tell them apart; `WINGMEN`
 * works the same way.
 */
export const SOULS: Record<IdOf<'soul'>, Trinket> = {
  4401: { shape: 'soul', colour: '#9fe8f0', accent: '#2f9ae6' },
  4402: { shape: 'soul', colour: '#ffc06a', accent: '#f0402e', grand: true },
};

export const WINGMEN: Record<IdOf<'wingman'>, Trinket> = {
  4501: { shape: 'wingman', colour: '#a8703c', accent: '#5fe0b8' },
  4502: { shape: 'wingman', colour: '#c8323c', accent: '#5fd0ff', grand: true },
};

/**
 * `count` belongs to the group of swords, while `size` belongs to the single sword inside it. 4601
 * has swords only; the others add a ring of charms.
 */
export const WAR_SOULS: Record<IdOf<'warSoul'>, Aura> = {
  4601: {
    swords: { sword: { kind: 'sword', colour: '#7fd0ff', handle: '#27407a', accent: '#4fc3ff', size: 1.6 }, count: 4 },
  },
  4602: {
    swords: { sword: { kind: 'sword', colour: '#ffb03c', handle: '#5a1020', accent: '#ff4d57', size: 2.2 }, count: 5 },
    orbits: [[{ charm: 'flame', colour: '#ff6a2e', count: 9, scale: 1.2 }, 34, 4]],
  },
  4603: {
    swords: { sword: { kind: 'sword', colour: '#e6d2ff', handle: '#2a0d54', accent: '#ffd877', size: 2.3 }, count: 7 },
    orbits: [[{ charm: 'star', colour: '#ffe28a', count: 9, scale: 1.1 }, 36, 6]],
  },
};

/**
 * Each orbit is a ring of charms followed by two numbers. Their order matters, and as both are
 * plain numbers the type check will not notice a swap.
 */
export const CHILD_LIGHTS: Record<IdOf<'childLight'>, Aura> = {
  4701: { orbits: [[{ charm: 'star', colour: '#b8f05a', count: 5, scale: 0.8 }, 26, 34]] },
  4702: {
    orbits: [
      [{ charm: 'star', colour: '#ffd24c', count: 5, scale: 0.9 }, 28, 42],
      [{ charm: 'petal', colour: '#ff8fb0', count: 8, scale: 0.8 }, 24, 6],
    ],
  },
  4703: {
    orbits: [
      [{ charm: 'star', colour: '#c08cff', count: 7, scale: 1 }, 30, 46],
      [{ charm: 'flame', colour: '#ffb03c', count: 8, scale: 0.8 }, 26, 6],
    ],
  },
};

/**
 * The two wheels of 4803 need different radii to stay apart: the rays sit at 34 and the flames at
 * 47, 13 further out.
 */
export const KING_SUITS: Record<IdOf<'kingSuit'>, Aura> = {
  4801: { wheels: [{ charm: 'star', colour: '#7fb8ff', count: 7, radius: 36, metal: '#cfe0ff', scale: 1.3 }] },
  4802: {
    wheels: [
      { charm: 'crystal', colour: '#c9a2ff', count: 7, radius: 39, metal: '#f2ecff', crescent: true, scale: 1.2 },
    ],
    sash: '#a06af0',
  },
  4803: {
    wheels: [
      { charm: 'ray', colour: '#ffd24c', count: 16, radius: 34 },
      { charm: 'flame', colour: '#ff6a2e', count: 9, radius: 47, scale: 1.2 },
    ],
    sash: '#e0323e',
  },
};

/**
 * Each king wing sets its own count, half width and fan, and this object replaces length, span and
 * sweep, so `rise` is the only value of `FEATHERED` that still reaches them. The length of 52 is
 * used by 4111 alone; 4112 and 4113 set 55 and 58.
 */
const KINGLY = {
  ...FEATHERED,
  blades: true,
  curl: 0,
  span: 27,
  sweep: 0.35,
  length: 52,
  finish: { gloss: 0.4, glow: 0.35 },
} as const;

/** Each is a large pair over a small one. */
export const KING_WINGS: Record<IdOf<'kingWing'>, Wings> = {
  4111: {
    ...KINGLY,
    rows: [
      ['#27409c', '#7fd0ff'],
      ['#5f8af0', '#eaffff'],
    ],
    bone: '#cfe0ff',
    count: 6,
    halfWidth: 3.4,
    fan: [-0.5, 1.1],
    bend: 0,
  },
  4112: {
    ...KINGLY,
    rows: [
      ['#8a4fe0', '#fff0ff'],
      ['#f2ecff', '#c9a2ff'],
    ],
    bone: '#f2ecff',
    count: 7,
    halfWidth: 3.8,
    fan: [-0.6, 1],
    bend: -0.28,
    length: 55,
  },
  4113: {
    ...KINGLY,
    rows: [
      ['#f0a020', '#e0323e'],
      ['#fff0b0', '#ffc23c'],
    ],
    bone: '#f0c050',
    edge: '#fff6d2',
    count: 8,
    halfWidth: 3.8,
    fan: [-0.6, 1.2],
    bend: 0.16,
    length: 58,
  },
};

/**
 * Same type as the ordinary weapons, but keyed by companion id. Only 8501 sets a size.
 */
export const SPIRIT_WEAPONS: Record<IdOf<'companion'>, Weapon> = {
  8501: { kind: 'sword', colour: '#ffe9a0', handle: '#8a5a1c', accent: '#fff', size: 1.9 },
  8502: { kind: 'staff', colour: '#8ff06a', handle: '#6a4a2c', accent: '#3fae5a' },
  8503: { kind: 'fan', colour: '#4fa8f5', handle: '#cfe0ff', accent: '#7ff0ff' },
  8504: { kind: 'spear', colour: '#ff8a3c', handle: '#8c1c20', accent: '#ffd23c' },
  8505: { kind: 'glaive', colour: '#e0b060', handle: '#5a3a24', accent: '#c8802a' },
};
