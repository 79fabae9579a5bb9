import { MAP_SCALE, PANEL_SCALE, ROLE_SHEETS, SHARPNESS, sheetPath, storeFrames } from '#look/figures/sheets';
import { recipes, sheet } from '#look/workshop/index';
import { type Effect, framesOf } from './Effect';
import { CIRCLES, SHEETS, SKILLS } from './effects.list';

/** Soft light shows the steps of a palette more than figures do. */
const DITHER = 0.7;

const store = (effect: Effect, path: string) => storeFrames(path, framesOf(effect), SHARPNESS, DITHER);

/** The lights of the interface are of one hue, for which a short palette does. */
function storeLight(effect: Effect, path: string) {
  const frames = framesOf(effect).map((image, index) => ({ name: String(index), image }));
  return sheet(path, frames, { scale: SHARPNESS, dither: DITHER, quality: 80 });
}

/** A circle is asked for every action and facing of its role, with as many frames, and always looks the same. */
function circleSheets(effect: Effect, folder: string) {
  const [onMap, inPanel] = [framesOf(effect), framesOf(effect, PANEL_SCALE / MAP_SCALE)];
  return ROLE_SHEETS.map(({ endings, moments }) => {
    const frames = moments.map(({ act, t }) => (act === 'show' ? inPanel : onMap)[t * effect.frames]);
    return endings.map((ending) => storeFrames(sheetPath(folder, ending), frames, SHARPNESS, DITHER));
  });
}

export default [
  ...recipes('e/', SHEETS, storeLight),
  ...recipes('texture/action/skill_effect/action_', SKILLS, (effect, folder) =>
    store(effect, sheetPath(folder, 'show_s')),
  ),
  ...recipes('texture/action/circle/action_', CIRCLES, circleSheets),
];
