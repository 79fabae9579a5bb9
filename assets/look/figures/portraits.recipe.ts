/** Round heads for lists and frames, and the two large heroes of the role creation. */
import { createCanvas } from '@napi-rs/canvas';
import { picture, recipe, recipes } from '#look/workshop/index';
import { beast, headOf } from './beast/beast';
import { BOSSES } from './cast/bosses.list';
import type { Creature } from './cast/Creature';
import { WEAPONS } from './cast/gear.list';
import { MONSTERS } from './cast/monsters.list';
import { PETS } from './cast/pets.list';
import { HERO, HEROINE, ROLES } from './cast/roles.list';
import { TOWNSFOLK } from './cast/townsfolk.list';
import { FACINGS, momentsOf } from './moments';
import type { Look } from './person/Look';
import { person } from './person/person';
import { portrait, SITTING } from './portrait';
import { centred, render } from './render/render';
import { SHARPNESS, storeFrames } from './sheets';
import type { Colour } from './solid/colour';

/**
 * Turns the cast lists into recipes for round heads and for two tall heroes. A creature becomes a
 * posed model with a head position and a yaw, those having a `kind` through `beast` and the rest
 * through `person`, and `portrait` paints the result. The heroes skip that path: every moment of
 * their show is rendered, cut below the feet and stored as one run of frames.
 */
function sitter(creature: Creature) {
  if ('kind' in creature) return { model: beast(creature, SITTING), head: headOf(creature, SITTING), yaw: 26 };
  // The size is forced to 1 because the head's place and radius below are fixed numbers; at
  // another size the face would slip out of the disc.
  const model = person({ ...creature, size: 1, weapon: undefined }, SITTING);
  return { model, head: { at: [0.5, 87, 0], radius: 19.5 } as const, yaw: FACINGS.show.yaw };
}

/**
 * The backdrop is bound first, so each list gets its own colour while the returned function keeps
 * the shape a recipe calls.
 */
const headOn = (backdrop: Colour) => (creature: Creature, path: string) =>
  picture(path, portrait(sitter(creature), backdrop), { scale: SHARPNESS });

/** Somebody who has not chosen a head. */
const stranger = (look: Look, path: string) =>
  picture(path, portrait(sitter(look), '#9fc4d0', '#4a7488'), { scale: SHARPNESS });

/** About 600 design pixels tall, the feet at the bottom of the frame. */
function hero(look: Look, path: string) {
  const [sharpness, belowGround] = [1.25, 24];
  const camera = { ...FACINGS.show, scale: 5 * sharpness, samples: 2 };
  const frames = centred(momentsOf('show', 'show').map((moment) => render(person(look, moment), camera)));
  const upperHalves = frames.map((frame) => {
    // The cut relies on the feet lying at half the height of the centred frames: a frame 1400 high
    // gives a canvas of 724, and what is drawn beyond its lower edge is lost.
    const half = createCanvas(frame.width, frame.height / 2 + belowGround);
    half.getContext('2d').drawImage(frame, 0, 0);
    return half;
  });
  return storeFrames(path, upperHalves, sharpness);
}

/** Odd numbers are men. */
const ROLE_HEADS = {
  1: HERO,
  2: HEROINE,
  3: ROLES[1011],
  4: ROLES[1012],
  5: ROLES[1031],
  6: ROLES[1022],
  7: ROLES[1041],
  8: ROLES[1052],
};

export default [
  ...recipes('i/m/pHdIcn/', MONSTERS, headOn('#7fa8a0')),
  ...recipes('i/m/pHdIcn/', BOSSES, headOn('#c8705c')),
  ...recipes('i/m/pHdIcn/', PETS, headOn('#8fcf9a')),
  ...recipes('i/m/pHdIcn/', TOWNSFOLK, headOn('#d9b878')),
  ...recipes('i/m/roleHead/head-', ROLE_HEADS, headOn('#7fb8d8')),
  recipe('i/com/g/role_moren', HERO, stranger),
  recipe('e/login/nanzhu1', { ...HERO, weapon: WEAPONS[4001] }, hero),
  recipe('e/login/nvzhu1', { ...HEROINE, weapon: WEAPONS[4002] }, hero),
];
