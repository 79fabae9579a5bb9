/*
 * Describes one man and one woman who wear the same clothes and carry the same weapon. Both spread
 * `PLAIN` and add just sex, face and hair, so a change to the outfit reaches both.
 */
import type { Look } from '../person/Look';
import type { IdOf } from '../roster';
import { coat, underskirt } from './garments';
import { WEAPONS } from './gear.list';

/** Undyed cloth, a grey coat and no ornament: nobody stands out, so the colour of the names tells friend from foe. */
const PLAIN = {
  weapon: WEAPONS[4001],
  torso: { colour: '#f0ece0', collar: '#5c6c84' },
  sleeves: {
    ...{ colour: '#f4f0e6', hem: '#d4d6d8', trim: '#5c6c84', lining: '#8c9cb0', under: '#e4e2da' },
    ...{ bracer: '#5c4a3c', drape: 3, covers: 0.66 },
  },
  skirts: [
    underskirt('#ece8dc', '#ccd0d4', '#9aa4b0', { length: 30, flare: 5 }),
    coat('#a4b0c0', '#66768e', '#4c5a70', '#d4dce4', { length: 32, flare: 7 }),
  ],
  belt: { colour: '#6c4c34', gem: '#c8a860' },
  legs: { colour: '#e4e0d4', boot: '#5c4a3c', cuff: '#8c7460' },
} satisfies Partial<Look>;

/**
 * The spread comes first so that an entry's own fields win. It copies one level deep: both looks
 * hold the very same torso, belt and skirts objects, so altering one in place alters the other.
 */
export const COMBATANTS: Record<IdOf<'combatant'>, Look> = {
  1091: {
    ...PLAIN,
    sex: 'man',
    face: { eye: '#4a6488', brow: '#2c2836' },
    hair: { style: 'topknot', colour: '#38323c', fringe: 'split', sideLocks: 10 },
  },
  1092: {
    ...PLAIN,
    sex: 'woman',
    face: { eye: '#5c7ca4', brow: '#3c2c34', lip: '#d46470' },
    hair: { style: 'pony', colour: '#4c3a3c', fringe: 'full', length: 34, sideLocks: 16 },
  },
};
