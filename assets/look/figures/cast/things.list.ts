/*
 * Tells how each thing that stands about on a map is drawn, as plain data looked up by id. Chests
 * also carry a grade from 1 to 3. One entry, the statue, is put together from the townsfolk and
 * weapon tables as this module loads.
 */
import type { Thing } from '../relic/things';
import type { IdOf } from '../roster';
import { WEAPONS } from './gear.list';
import { TOWNSFOLK } from './townsfolk.list';

/**
 * The statue's weapon follows the spread, so it replaces one that townsperson 6008 may carry, and
 * the entry in TOWNSFOLK stays as it was.
 */
export const THINGS: Record<IdOf<'thing'>, Thing> = {
  6101: { shape: 'chest', colour: '#8a5a38', accent: '#d08a58', grade: 1 },
  6102: { shape: 'chest', colour: '#34589c', accent: '#e0e8f8', grade: 2 },
  6103: { shape: 'chest', colour: '#c02c38', accent: '#ffd04c', grade: 3 },
  6104: { shape: 'herb', colour: '#3fa85a', accent: '#c86af0' },
  6105: { shape: 'ore', colour: '#847c84', accent: '#ffc83c' },
  6106: { shape: 'crystals', colour: '#4f7af0', accent: '#b8f8ff' },
  6107: {
    shape: 'statue',
    colour: '#d0d4cc',
    accent: '#ff8a2e',
    likeness: { ...TOWNSFOLK[6008], weapon: WEAPONS[4005] },
  },
  6108: { shape: 'trap', colour: '#4a4258', accent: '#f0384a' },
  6109: { shape: 'seal', colour: '#7a7f98', accent: '#b05cff' },
  6110: { shape: 'gate', colour: '#c8323c', accent: '#4fb8ff' },
};
