/** Roles with their weapon and wing layers, townsfolk and fairies. */
import { recipes } from '#look/workshop/index';
import { WEAPONS, WINGS } from './cast/gear.list';
import { HERO, ROLES } from './cast/roles.list';
import { FAIRIES, type Fairy, TOWNSFOLK } from './cast/townsfolk.list';
import { pointed, weaponIn } from './gear/grip';
import { forged, type Weapon } from './gear/weapons';
import { wingsOn } from './gear/wings';
import { type Moment, momentsOf } from './moments';
import type { Look } from './person/Look';
import { dressed, person, roleBody, staged } from './person/person';
import { poseOf } from './person/poses';
import { type Pose, skeletonOf } from './person/rig';
import { render } from './render/render';
import { inPanel, onMap, ROLE_SHEETS, SHARPNESS, type SheetPlan, storeSheets } from './sheets';
import { TAU } from './solid/scalar';
import { rotation, turnedAbout } from './solid/vector';

/** Hides the weapon where any role's body would: the hero without what only he has. */
const MANNEQUIN: Look = {
  ...HERO,
  hair: { style: 'short', colour: '#000', fringe: 'none' },
  headwear: {},
  accessories: {},
};

/**
 * One loop of 8 moments, of which `floating` uses `t`. The camera has its own angles instead of
 * those in `FACINGS`.
 */
const WEAPON_ALONE: SheetPlan = {
  endings: ['solo_s'],
  moments: momentsOf('show', 'show'),
  camera: { yaw: 8, pitch: 4, scale: 3.2 * SHARPNESS, samples: 2 },
};
/** Where along it a weapon shown alone is balanced, and by how much it is enlarged. */
const DISPLAY: Partial<Record<Weapon['kind'], [middle: number, scale: number]>> = { sword: [22, 1.3], fan: [5, 2.2] };

/**
 * Kinds without an entry in `DISPLAY` balance at 10, unenlarged. The middle is measured on the
 * weapon before scaling, so the pivot has to be multiplied as well: for a sword 22 × 1.3 = 28.6.
 * The bob of 1.5 up and down is a full sine, and so loops.
 */
function floating(weapon: Weapon, { t }: Moment) {
  const [middle, scale] = DISPLAY[weapon.kind] ?? [10, 1];
  const tilted = turnedAbout([0, middle * scale, 0], rotation(0, 0, -0.62), [0, Math.sin(t * TAU) * 1.5, 0]);
  return forged(weapon).placed({ ...tilted, scale });
}

/**
 * Applied after the wings are on, so that body and wings shrink together.
 */
const FAIRY_SIZE = 0.5;

/** A person built small, with dangling feet. */
function fairy({ look, wings }: Fairy, moment: Moment) {
  // Spread after the usual pose, so these entries replace its own while the rest of the pose
  // stays. The feet are at different heights, 4 and 1, so the legs do not hang as a pair.
  const afloat = {
    rightFoot: [-2.5, 4, -4],
    leftFoot: [2.5, 1, -1],
    rightToes: [50, -16, 0],
    leftToes: [45, 16, 0],
    wind: [-1, 0, -6],
  } satisfies Partial<Pose>;
  // The wings are fixed to the skeleton of this very body, so it has to be dressed first.
  const body = dressed(look, { ...poseOf(moment), ...afloat }, true);
  const whole = body.with(wingsOn(body.skeleton, wings)).sized(FAIRY_SIZE);
  // Lifted after the shrinking, so the distances are not halved: she hovers between 0 and 4 and
  // does not sink below the ground.
  return whole.placed({ at: [0, 2 + Math.sin(moment.t * TAU) * 2, 0] });
}

/**
 * Roles, weapons and wings are drawn from the same `ROLE_SHEETS` and start from the same pose for
 * a moment, so that their layers fit on each other. A change of plan or pose for one of them has
 * to reach the other two. Townsfolk and fairies are whole pictures with plans of their own;
 * fairies have no run.
 */
export default [
  ...recipes('texture/action/role/action_', ROLES, (look, folder) =>
    storeSheets(folder, ROLE_SHEETS, (moment, camera) => render(roleBody(look, moment), camera)),
  ),
  ...recipes('texture/action/weapon/action_', WEAPONS, (weapon, folder) => [
    storeSheets(folder, ROLE_SHEETS, (moment, camera) => {
      // The pose is first adjusted to the weapon, and the weapon is then put into that adjusted
      // pose; with the plain pose it could miss the hand.
      const held = weaponIn(pointed(poseOf(moment), weapon, moment), weapon, moment);
      return render(held, camera, { behind: roleBody(MANNEQUIN, moment) });
    }),
    storeSheets(folder, [WEAPON_ALONE], (moment, camera) => render(floating(weapon, moment), camera)),
  ]),
  ...recipes('texture/action/wing/action_', WINGS, (wings, folder) =>
    storeSheets(folder, ROLE_SHEETS, (moment, camera) =>
      render(staged(wingsOn(skeletonOf(poseOf(moment)), wings), moment), camera),
    ),
  ),
  ...recipes('texture/action/npc/action_', TOWNSFOLK, (look, folder) =>
    storeSheets(folder, [...onMap('stand', 's'), ...onMap('run', 'r'), inPanel(['show_s'], 'show')], (moment, camera) =>
      render(person(look, moment), camera),
    ),
  ),
  ...recipes('texture/action/fairy/action_', FAIRIES, (entry, folder) =>
    storeSheets(folder, [...onMap('stand', 's'), inPanel(['show_s'], 'show')], (moment, camera) =>
      render(fairy(entry, moment), camera),
    ),
  ),
];
