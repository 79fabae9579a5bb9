/*
 * Describes the mounts as data keyed by roster id. Most start from a shared body, such as a build,
 * the crane frame, the tiger or the kirin, and then set their own size, colours and saddlecloth.
 * The spread comes first so that the mount's own values win, and nested parts are replaced whole
 * unless the old part is spread again. The kirin is exported without a size, and its `satisfies`
 * check leaves that key out, so each user has to supply one.
 */
import type { Species } from '../beast/beast';
import type { IdOf } from '../roster';
import { BUILDS, FRAMES, WING_CUTS } from './builds';
import { TIGER } from './monsters.list';

/** Also the god beast of the sects. */
export const KIRIN = {
  kind: 'quadruped',
  build: { ...BUILDS.tiger, head: 10.4, snout: [4.8, 3.8, 5], headAt: [0, 2, 10] },
  colour: '#d8443a',
  coat: { belly: '#ffd27a', spots: '#ffd27a', socks: '#ffb03c' },
  mane: '#ffb83c',
  antlers: '#fff0b8',
  face: { eye: '#7ff0d8', eyes: 'angry', fangs: true, markings: { cheeks: '#ffd9a0', brows: '#ffd24c' } },
  ears: { inner: '#ffd27a' },
  tail: { count: 3, length: 24, halfWidth: 4.6, rise: 0.4, colour: '#ff8a2e', tip: '#ffe27a' },
} satisfies Omit<Extract<Species, { kind: 'quadruped' }>, 'size'>;

/**
 * 3003 spreads `TIGER.face` and `TIGER.tail` to keep what it does not name, but its `markings` and
 * `coat` replace the tiger's outright. 3002 and 3006 share the crane frame; 3006 then changes the
 * head and neck as well as the plumage. 3004 carries two sizes, 1.5 for the whole mount and 2.6
 * for the sword inside it. 3005 adds only a size and a saddlecloth to `KIRIN`.
 */
export const MOUNTS: Record<IdOf<'mount'>, Species> = {
  3001: {
    kind: 'quadruped',
    build: BUILDS.deer,
    size: 1.51,
    colour: '#eeb878',
    coat: { bib: '#fff6e6', spots: '#fff6e6', paws: '#6a4a3c' },
    antlers: '#f5d47a',
    saddlecloth: { colour: '#3fb39a', hem: '#1f8478' },
    face: { eye: '#3f9a7a', eyes: 'cute', markings: { cheeks: '#fff6e6' } },
    ears: { inner: '#ffd9c4' },
    tail: { length: 9, halfWidth: 3.6, rise: 0.9, tip: '#fff' },
  },
  3002: {
    ...FRAMES.crane,
    size: 1.36,
    colour: '#fff',
    eye: '#e8b64c',
    plumage: { throat: '#2f3550', cap: '#e0323e' },
    beak: { colour: '#c9b27a', length: 9.5, radius: 1.4, hook: 0.2 },
    wings: {
      ...WING_CUTS.gliding,
      rows: [
        ['#eef4ff', '#28304e'],
        ['#fff', '#dfe9fb'],
        ['#fff', '#fff'],
      ],
    },
    legs: { colour: '#4a4f66', radius: 0.95 },
    tail: { colour: '#fff', tip: '#28304e', length: 15, halfWidth: 2, rise: -0.05 },
    saddlecloth: { colour: '#3f8fe0', hem: '#2a5fae' },
  },
  3003: {
    ...TIGER,
    size: 1.67,
    colour: '#f4f6fc',
    coat: { stripes: '#3a4a78' },
    saddlecloth: { colour: '#c8324a', hem: '#8c1c34' },
    face: { ...TIGER.face, eye: '#3fc0ff', markings: { cheeks: '#fff', tiger: '#3a4a78' } },
    ears: { inner: '#cfe4ff' },
    tail: { ...TIGER.tail, bands: '#3a4a78' },
  },
  3004: {
    kind: 'flyingSword',
    size: 1.5,
    sword: { kind: 'sword', colour: '#8fd0ff', handle: '#2f4a8c', accent: '#ff5a6e', size: 2.6 },
    mist: '#9fc8f5',
  },
  3005: {
    ...KIRIN,
    size: 1.67,
    saddlecloth: { colour: '#3a3466', hem: '#241f4a' },
  },
  3006: {
    ...FRAMES.crane,
    size: 1.4,
    head: 5.2,
    neckRadii: [5.6, 3.2],
    colour: '#f8682c',
    eye: '#3fd0ff',
    plumage: { breast: '#ffd86a', ruff: '#fff0b8' },
    beak: { colour: '#ffdc5c', length: 6, radius: 2, hook: 2 },
    crest: { colour: '#ffd24c', length: 11, bead: '#3fd0ff' },
    wings: {
      ...WING_CUTS.gliding,
      rows: [
        ['#ff7a2e', '#c81e3a'],
        ['#ffab3c', '#f0502e'],
        ['#ffe07a', '#ff9a3c'],
      ],
      edge: '#ffe9a0',
      bend: 0.14,
      finish: { glow: 0.25 },
    },
    tail: { colour: '#e8402c', tip: '#ffc23c', length: 44, halfWidth: 3.2, rise: -0.05, eyes: true },
    saddlecloth: { colour: '#2fa89a', hem: '#1f7478' },
  },
};
