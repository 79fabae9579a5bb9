/**
 * The hero of the idle-income window, complete in one sheet: running, and striking. Every role sees the same one, so a
 * veiled hat and a long cloak leave open who it is.
 */

import { WEAPONS } from '#look/figures/cast/gear.list';
import { HERO } from '#look/figures/cast/roles.list';
import { carried, weaponIn } from '#look/figures/gear/grip';
import { type Act, FACINGS, LOOP_FRAMES, type Moment, momentsOf } from '#look/figures/moments';
import type { Body } from '#look/figures/person/Body';
import type { Look, Skirt } from '#look/figures/person/Look';
import { dressed, staged } from '#look/figures/person/person';
import { poseOf } from '#look/figures/person/poses';
import { addSkirt } from '#look/figures/person/skirt';
import { centred, render } from '#look/figures/render/render';
import { SHARPNESS, storeFrames } from '#look/figures/sheets';
import { material, patch } from '#look/figures/solid/material';
import { grid } from '#look/figures/solid/mesh';
import { lerp, TAU } from '#look/figures/solid/scalar';
import { recipe } from '#look/workshop/index';

/** Gauze, which hangs from the hat down to the chin and lets the face only be guessed. */
function addVeil(body: Body): void {
  // u runs once round the head and v from the brim down to the hem, at heights 13 to -17.
  const surface = (u: number, v: number) => {
    // Twelve is a whole number of folds, so the seam at u = 1 meets u = 0, and flutter shifts them
    // all alike without breaking that. The factor v leaves the gauze smooth at the brim and gives
    // it the full 0.7 at the hem.
    const fold = Math.sin(u * TAU * 12 + body.flutter) * 0.7 * v;
    const radius = lerp(26.5, 25.5, v) + fold;
    return [Math.sin(u * TAU) * radius, lerp(13, -17, v), Math.cos(u * TAU) * radius - 1 - 4 * v * v];
  };
  const hem = patch('#f2c85e', (_, v) => v > 0.94);
  body.addToHead(
    grid(84, 10, surface, { closed: true, flip: true }),
    material('#e4efff', { alpha: 0.55, glow: 0.4, shadowed: 0.3, line: 0.6, paint: hem }),
  );
}

/**
 * The grip is settled before anything is worn, so cloak and veil are put on a body that already
 * holds the carrying pose. weaponIn gets that same pose and moment, which keeps weapon and hands
 * together.
 */
function wanderer({ weapon, ...look }: typeof WANDERER, moment: Moment) {
  const pose = carried(poseOf(moment), weapon, moment);
  const body = dressed(look, pose);
  addSkirt(body, CLOAK, 62.5);
  addVeil(body);
  return staged(body, moment).with(weaponIn(pose, weapon, moment));
}

function acting([look, act]: readonly [typeof WANDERER, Act], path: string) {
  // Yaw, pitch and scale follow the spread, so they win over the facing's own.
  const camera = { ...FACINGS.dr, yaw: 58, pitch: 6, scale: 1.4 * SHARPNESS };
  const moments = momentsOf(act, 'dr').slice(0, LOOP_FRAMES);
  return storeFrames(path, centred(moments.map((moment) => render(wanderer(look, moment), camera))));
}

const CLOAK = {
  colour: '#3f7fe0',
  hem: '#1f4796',
  trim: '#f2c85e',
  lining: '#1d3a78',
  trimWidth: 2,
  length: 52,
  flare: 17,
  span: [78, 282],
  lift: 3.4,
  foldDepth: 2.2,
  lightness: 1.2,
} satisfies Skirt;

/**
 * What follows the spread replaces the hero's entry whole, without merging, and the undefined
 * accessories drop the hero's. The list below reads this constant while it is built, so it has to
 * stay above it.
 */
const WANDERER = {
  ...HERO,
  hair: { style: 'loose', colour: '#2f2d4a', fringe: 'full', length: 42, sideLocks: 16 },
  headwear: { bambooHat: { colour: '#e0c88c' } },
  accessories: undefined,
  weapon: WEAPONS[4001],
} satisfies Look;

export default [
  recipe('e/com/ui_8100', [WANDERER, 'run'] as const, acting),
  recipe('e/guanKa/ui_8101', [WANDERER, 'attack'] as const, acting),
];
