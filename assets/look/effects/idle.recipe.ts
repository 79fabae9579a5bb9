/** The hero of the idle-income window, complete in one sheet: running, and striking. */
import { WEAPONS } from '#look/figures/cast/gear.list';
import { HERO } from '#look/figures/cast/roles.list';
import { type Act, FACINGS, LOOP_FRAMES, momentsOf } from '#look/figures/moments';
import type { Look } from '#look/figures/person/Look';
import { person } from '#look/figures/person/person';
import { centred, render } from '#look/figures/render/render';
import { SHARPNESS, storeFrames } from '#look/figures/sheets';
import { recipe } from '#look/workshop/index';

function acting([look, act]: readonly [Look, Act], path: string) {
  const camera = { ...FACINGS.dr, yaw: 58, pitch: 6, scale: 1.4 * SHARPNESS };
  const moments = momentsOf(act, 'dr').slice(0, LOOP_FRAMES);
  return storeFrames(path, centred(moments.map((moment) => render(person(look, moment), camera))));
}

const ARMED: Look = { ...HERO, weapon: WEAPONS[4001] };

export default [
  recipe('e/com/ui_8100', [ARMED, 'run'] as const, acting),
  recipe('e/guanKa/ui_8101', [ARMED, 'attack'] as const, acting),
];
