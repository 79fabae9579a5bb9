/** The arms of giants, modelled like those of `weapons.ts`. No role can hold them. */
import { FACINGS, type Moment } from '../moments';
import { gemstone } from '../ornament/marvels';
import { band, lathed, slab } from '../ornament/shapes';
import { isLying, placementOf } from '../person/poses';
import { type Pose, skeletonOf } from '../person/rig';
import { groundAxes } from '../render/camera';
import { Model } from '../solid/Model';
import { GILT, gold, material, patch, steel } from '../solid/material';
import { ellipsoid, grid, placed, tube } from '../solid/mesh';
import { ease, lerp, TAU } from '../solid/scalar';
import { spike } from '../solid/shapes';
import { across, cross, fromAxes, line, SIDES, step, sub, UP, unit } from '../solid/vector';

export interface Heavy {
  /**
   * Names the function in HEADS that models the working end, so a new entry there is a new choice
   * here.
   */
  head: keyof typeof HEADS;
  colour: string;
  handle: string;
  gem: string;
}

/**
 * Each adds its part to a model that already has the shaft, whose upper end is at y 38. That is
 * why the heads sit around y 36 to 38.
 */
const HEADS = {
  axe(model: Model, { colour }: Heavy) {
    const edged = steel(colour, { twoSided: true, paint: (dab, _, v) => dab.mix('#fff', ease(0.75, 0.85, v)) });
    for (const side of SIDES) {
      // `u` runs round the cross-section and `v` from the shaft out to the edge. On the way the
      // half height grows from 3.4 to 14, and the thickness shrinks from about 1.8 to nearly
      // nothing. At the edge x is 17 in the middle but 11 at the two horns, which rounds the
      // blade.
      const cheek = (u: number, v: number) => {
        const up = Math.cos(u * TAU);
        return [side * v * (17 - up * up * 6), 36 + up * lerp(3.4, 14, v * v), Math.sin(u * TAU) * 1.8 * (1.02 - v)];
      };
      // Mirroring x reverses the winding of the faces, so one side is flipped back.
      model.add(grid(20, 8, cheek, { closed: true, flip: side < 0 }), edged);
    }
    model.add(
      spike(
        [
          [0, 38, 0],
          [0, 52, 0],
        ],
        2.2,
      ),
      gold(),
    );
  },
  hammer(model: Model, { colour }: Heavy) {
    model.add(
      slab([0, 36, 0], [12, 8, 2.6 * 3]),
      steel(colour, { paint: patch(GILT, (x) => Math.abs(Math.abs(x) - 0.75) < 0.12) }),
    );
    for (const side of SIDES)
      model.add(
        spike(
          [
            [side * 11, 36, 0],
            [side * 19, 36, 0],
          ],
          4,
        ),
        gold(),
      );
    model.add(ellipsoid([0, 36, 0], [3.4, 3.4, 9]), gemstone('#7ff0ff'));
  },
  rake(model: Model, { colour }: Heavy) {
    model.add(slab([0, 38, 0], [16, 2.6, 2.2]), gold());
    // Nine tines, which spread from x ±14 at the beam to ±15.2 at their tips and bend forward to z
    // 5.
    for (let i = -4; i <= 4; i++)
      model.add(
        spike(
          [
            [i * 3.5, 39, 0],
            [i * 3.7, 46, 1],
            [i * 3.8, 51, 5],
          ],
          1.5,
        ),
        steel(colour),
      );
  },
  brush(model: Model, { colour }: Heavy) {
    const hair = material('#fff6e6', { paint: (dab, _, y) => dab.mix(colour, ease(6, 12, y)) });
    model.add(placed(lathed([2.6, 0, 5.6, 6, 4.4, 13, 0.1, 25]), { at: [0, 36, 0] }), hair);
  },
};

/**
 * Builds a new model at each call, so keep the result when drawing many moments. The head comes
 * last and may cover the gem at y 36.
 */
export function heavy(weapon: Heavy): Model {
  const model = new Model();
  model.add(tube(line([0, -26, 0], [0, 38, 0]), 1.4, { along: 4 }), material(weapon.handle, { rim: 0.6 }));
  for (const y of [-26, 22, 26]) model.add(band(y, 1.6, 1), gold());
  model.add(ellipsoid([0, 36, 0], 3.4), gemstone(weapon.gem));
  HEADS[weapon.head](model, weapon);
  return model;
}

/** In the right fist with its broad side to the viewer, or on the ground before one who has fallen. */
export function wielded(weapon: Model, pose: Pose, moment: Moment): Model {
  const { right, near } = groundAxes(FACINGS[moment.facing].yaw);
  const [{ elbow, wrist }] = skeletonOf(pose).arms;
  const along = isLying(moment) ? right : unit(pose.weapon);
  // The direction to the viewer, freed of what runs along the shaft, so that the three axes below
  // stand at right angles. On the ground, upwards counts three times as much as towards the
  // viewer, and the broad side lies nearly flat.
  const flat = unit(across(step(near, UP, isLying(moment) ? 3 : 0.2), along));
  const turn = fromAxes(cross(along, flat), along, flat);
  if (isLying(moment)) return weapon.placed({ at: step(step([0, 3, 0], near, 28), right, -14), turn });
  // The fist is 2.9 beyond the wrist in line with the forearm. That holds in the space of the
  // pose, so the placement of the body has to come after it. The weapon of a fallen figure is set
  // on the ground directly and skips that step.
  return weapon.placed({ at: step(wrist, unit(sub(wrist, elbow)), 2.9), turn }).placed(placementOf(moment));
}
