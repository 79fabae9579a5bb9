/*
 * Turns the lists of circles and casting glows into stored picture sheets. A circle is drawn at
 * two sizes, for the map and for the panel, and its few pictures are then dealt out to the moments
 * of every role sheet, so that it keeps step with the figure. A casting glow is drawn here and
 * fills a single sheet.
 */
import { MAP_SCALE, PANEL_SCALE, ROLE_SHEETS, SHARPNESS, sheetPath } from '#look/figures/sheets';
import { allRound, type Pen, shifted } from '#look/figures/solid/pen';
import { fraction, TAU } from '#look/figures/solid/scalar';
import { recipes, sheet } from '#look/workshop/index';
import { diagramCircle } from './diagrams';
import { type Effect, framesOf, looping } from './Effect';
import { arc, beam, glow, onGround, twinkle } from './light';
import { CASTING_GLOWS, type CircleLook, PARTNER_CIRCLES, ROLE_CIRCLES } from './partners.list';

/** Each circle is stored once for every action and facing, so it is kept small: a coarse grain, and four pictures. */
const [ZOOM, MAP_ZOOM] = [0.8, 0.6];
const PICTURES = 4;
/** Of the pictures that a panel shows large. */
const CLEAR = 40;
const GLOW_ZOOM = 0.44;

function castingGlow(pen: Pen, t: number, rings: number, colour: string): void {
  onGround(pen, () => glow(pen, [0, 0], 70, colour, 0.5));
  for (let ring = 0; ring < rings; ring++) {
    // Three arcs that turn by a third of a circle in one loop, so each ends where the next began.
    shifted(pen, { y: -30 - 44 * ring, angle: ring ? 0.2 : -0.15, scale: [1, 0.3] }, () =>
      allRound(pen, 3, (t * TAU) / 3, () => beam(pen, arc(66, 0, 1.2), colour, 5, 0.8)),
    );
  }
  for (let spark = 0; spark < 7; spark++) {
    // The size is zero at both ends of the rise, which hides the jump back down.
    const risen = fraction(t + spark * 0.43);
    twinkle(pen, [(spark - 3) * 19, -140 * risen], 11 * Math.sin(risen * Math.PI), colour);
  }
}

const store = (path: string, images: ReturnType<typeof framesOf>, zoom: number, quality = 5) =>
  sheet(
    path,
    images.map((image, index) => ({ name: String(index), image })),
    { scale: SHARPNESS * zoom, dither: 0, quality },
  );

function circleSheets(look: CircleLook, folder: string) {
  const effect: Effect = { ...looping(diagramCircle, ...look), frames: PICTURES };
  // The ratio of the two scales enlarges the drawing but not the scale it is stored with, so the
  // circle comes out larger in the panel.
  const [onMap, inPanel] = [framesOf(effect, MAP_ZOOM), framesOf(effect, (ZOOM * PANEL_SCALE) / MAP_SCALE)];
  return ROLE_SHEETS.map(({ endings, moments }) => {
    const [pictures, zoom, quality] = moments[0].act === 'show' ? [inPanel, ZOOM, CLEAR] : [onMap, MAP_ZOOM];
    // With four pictures, t = 0.3 takes number 1. t has to stay below 1, or there is no picture to
    // take.
    const frames = moments.map(({ t }) => pictures[Math.floor(t * PICTURES)]);
    return endings.map((ending) => store(sheetPath(folder, ending), frames, zoom, quality));
  });
}

export default [
  ...recipes('texture/action/circle/action_', { ...PARTNER_CIRCLES, ...ROLE_CIRCLES }, circleSheets),
  ...recipes('texture/action/skill_effect/action_', CASTING_GLOWS, (look, folder) =>
    store(sheetPath(folder, 'show_s'), framesOf(looping(castingGlow, ...look), GLOW_ZOOM), GLOW_ZOOM),
  ),
];
