/*
 * Describes weapons and wings as plain data, looked up by numeric id. The `Record` types tie each
 * table to the roster, so an id without an entry, or an entry without an id, fails the type check.
 * A wing starts from one of two shared shapes and then overrides what makes it different, which
 * means an edit to a shared shape reaches each wing that does not set that value itself. The
 * feathered shape is also the base of the king wings in `relics.list.ts`.
 */
import type { Weapon } from '../gear/weapons';
import type { Wings } from '../gear/wings';
import type { IdOf } from '../roster';

/**
 * Only 4006 gives a `size`; the other entries leave it to the code that reads a `Weapon`.
 */
export const WEAPONS: Record<IdOf<'weapon'>, Weapon> = {
  4001: { kind: 'sword', colour: '#bfe3ff', handle: '#27407a', accent: '#4fc3ff' },
  4002: { kind: 'fan', colour: '#7fe0cf', handle: '#efbf4d', accent: '#e0485f' },
  4003: { kind: 'spear', colour: '#e8eefc', handle: '#8e2634', accent: '#e23a45' },
  4004: { kind: 'staff', colour: '#62e6ff', handle: '#7a4a2c', accent: '#3fae9a' },
  4005: { kind: 'glaive', colour: '#cfd8ee', handle: '#2b2f4a', accent: '#d8323e' },
  4006: { kind: 'sword', colour: '#ff6a3c', handle: '#5a1020', accent: '#ffd23c', size: 2 },
  4007: { kind: 'fan', colour: '#ff8fb0', handle: '#efbf4d', accent: '#7fe0b8' },
  4008: { kind: 'halberd', colour: '#b48cff', handle: '#33273f', accent: '#ffd23c' },
};

/**
 * No entry in `WINGS` overrides `sweep`, so a change to 0.55 bends them all, while `KINGLY` sets
 * its own 0.35.
 */
export const FEATHERED = {
  count: 10,
  length: 46,
  halfWidth: 3.6,
  fan: [-1.75, 0.95],
  span: 18,
  rise: 0.62,
  sweep: 0.55,
} as const;
/**
 * Span, rise and sweep still come from `FEATHERED`; fewer, wider petals replace the rest.
 */
export const PETALLED = {
  ...FEATHERED,
  count: 6,
  length: 42,
  halfWidth: 7.2,
  fan: [-1.35, 1],
  curl: 0.05,
  finish: { glow: 0.35, alpha: 0.82 },
} as const;

/**
 * The shared shape must come first, because later keys win: 4103 cuts ten feathers of length 46 to
 * seven of 48. Nested values such as `finish` are replaced whole, not merged.
 */
export const WINGS: Record<IdOf<'wing'>, Wings> = {
  4101: {
    ...FEATHERED,
    rows: [
      ['#dfe9fb', '#3f5fa8'],
      ['#f2f7ff', '#a9c4f0'],
      ['#fff', '#e6f0ff'],
    ],
    bone: '#f0c050',
  },
  4102: {
    ...PETALLED,
    rows: [
      ['#b48cff', '#ff8fd0'],
      ['#e6c8ff', '#fff0ff'],
    ],
    edge: '#fff6ff',
    bone: '#c86ae0',
  },
  4103: {
    ...FEATHERED,
    rows: [
      ['#9fd8ff', '#eaffff'],
      ['#d6f0ff', '#fff'],
    ],
    edge: '#fff',
    bone: '#f0c050',
    blades: true,
    count: 7,
    length: 48,
    halfWidth: 2.3,
    fan: [-1.25, 1.2],
    span: 15,
    curl: 0,
    bend: 0,
    finish: { gloss: 0.4, glow: 0.3 },
  },
  4104: {
    ...FEATHERED,
    rows: [
      ['#2fb38a', '#1f6fb8'],
      ['#6fe0a8', '#2fb3a4'],
      ['#eaffc8', '#9cecb0'],
    ],
    bone: '#f0c050',
    count: 8,
    halfWidth: 5,
    bend: -0.12,
    finish: { glow: 0.2 },
  },
  4105: {
    ...FEATHERED,
    rows: [
      ['#33273f', '#d8244a'],
      ['#4a3466', '#8c2a6a'],
      ['#6a4a92', '#4a3466'],
    ],
    edge: '#c9a2f0',
    bone: '#b8203a',
    count: 8,
    length: 52,
    bend: 0.26,
    fan: [-1.6, 0.7],
    rise: 0.95,
  },
  4106: {
    ...FEATHERED,
    rows: [
      ['#ff7a2e', '#c81e3a'],
      ['#ffab3c', '#f0502e'],
      ['#ffe07a', '#ff9a3c'],
    ],
    edge: '#ffe9a0',
    bone: '#c81e3a',
    length: 50,
    halfWidth: 3.8,
    fan: [-1.9, 1.15],
    curl: 0.2,
    bend: 0.16,
    finish: { glow: 0.25 },
  },
};
