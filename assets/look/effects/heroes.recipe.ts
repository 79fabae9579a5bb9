/*
 * Draws the group skills and saint forms from one table of effects at a reduced size, and stores
 * each under the path made from its key.
 */
import { SHARPNESS, sheetPath, storeFrames } from '#look/figures/sheets';
import { recipes } from '#look/workshop/index';
import { magicCircle } from './auras';
import { type Effect, framesOf, looping, once } from './Effect';
import { lightning } from './elements';
import { meteor, saintForm } from './heroes';

/** Soft light loses little at a coarse grain. */
const ZOOM = 0.42;

/**
 * Nine entries keyed by bond and grade: the third colour at grade 2 becomes '3_2'. The spread
 * comes first so that frames: 4 replaces the loop's own count.
 */
const saintForms = ['#6fc8ff', '#ffa63c', '#c08cff'].flatMap((colour, at) =>
  [1, 2, 3].map((grade) => [`${at + 1}_${grade}`, { ...looping(saintForm, at + 1, grade, colour), frames: 4 }]),
);

/** The group skills, and the saint forms by bond and grade. */
const EFFECTS: Record<string, Effect> = {
  10352: { ...looping(meteor, 30, '#ff5a24'), frames: 4 },
  '10352a': { ...looping(meteor, 14, '#ff8a3c'), frames: 4 },
  10353: looping(magicCircle, 'stars', '#b8c4ff', '#6a5cf0'),
  '10353a': once(8, lightning, '#c08cff'),
  ...Object.fromEntries(saintForms),
};

/**
 * ZOOM scales both the drawing and its stored sharpness, so change them together.
 */
export default recipes('texture/action/skill_effect/action_', EFFECTS, (effect, folder) =>
  storeFrames(sheetPath(folder, 'show_s'), framesOf(effect, ZOOM), SHARPNESS * ZOOM, 0),
);
