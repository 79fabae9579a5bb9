/** People who are more than people: they float, shine, have wings or too many arms. */
import type { Figure } from '../Figure';
import { carried, weaponIn } from '../gear/grip';
import { type Heavy, heavy, wielded } from '../gear/heavy';
import { forged, type Weapon } from '../gear/weapons';
import { type Wings, wingsOn } from '../gear/wings';
import type { Moment } from '../moments';
import { type Charms, cloud, lotus, orbit, radiant, sash, type Wheel, wheel } from '../ornament/marvels';
import { around } from '../ornament/shapes';
import { SEAT } from '../seat';
import { Model } from '../solid/Model';
import { GILT, gold, material, patch } from '../solid/material';
import { ellipsoid, grid, tube } from '../solid/mesh';
import { lerp, TAU, zigzag } from '../solid/scalar';
import { ear, spike } from '../solid/shapes';
import { add, line, mul, place, rotate, rotation, SIDES, step, type Vec, ZERO } from '../solid/vector';
import type { Body } from './Body';
import type { Look } from './Look';
import { addArm } from './limbs';
import { dressed, staged } from './person';
import { isLying, poseOf } from './poses';
import { type Pose, skeletonOf } from './rig';

/**
 * Turns a look into a figure: a function that, for each moment, gives a placed model and the
 * position and radius of its head. The pose is settled first, floating if something carries the
 * figure and then adjusted to what it holds, because body, weapons and carrier all read it. The
 * body is dressed from that pose, extra parts are added to it, and it is staged. Weapon and
 * carrier join as separate pieces before everything is scaled and placed together. `enthroned`
 * reuses the same path for a seated figure and puts a lotus and clouds under it.
 */
export interface Immortal extends Look {
  /** What carries one who never walks. */
  afloat?: { on: keyof typeof CARRIERS; colour: string };
  wheel?: Wheel;
  sash?: string;
  orbit?: Charms;
  wings?: Wings;
  /** The colour of four pennants on the back. */
  pennants?: string;
  /** What the further arms hold: right, left, and so on. */
  moreArms?: readonly Weapon[];
  /**
   * Takes the place of `weapon` when both are set.
   */
  heavy?: Heavy;
  /** The colour of a pig's snout, which comes with the ears. */
  snout?: string;
}

const FLOATING_HEIGHT = 11;
/**
 * Handed to `carried` when the look has a heavy weapon, so that it is held like a polearm. It is
 * not drawn itself; `wielded` supplies the visible model.
 */
const POLEARM: Weapon = { kind: 'glaive', colour: '', handle: '', accent: '' };

/** Each with the feet at the origin. */
const CARRIERS = {
  cloud: (colour: string, phase: number) => cloud(colour, 24 + Math.sin(phase) * 0.6).placed({ at: [0, -5, 0] }),
  lotus: (colour: string) => lotus(colour, 28).placed({ at: [0, -8, 0] }),
  whirl(colour: string, phase: number) {
    const whirl = new Model();
    for (const start of [0, 0.5]) {
      // The two coils start half a turn apart, and a phase of TAU turns them by half a turn. Each
      // then lands where the other was, so the whirl loops without a jump. Dividing by TAU alone
      // would spin it twice as fast.
      const coil = (t: number) => around(t * 1.3 + start - phase / TAU / 2, lerp(4, 28, t ** 0.6), lerp(-9, 20, t * t));
      // The sine thins both ends of a coil to 0.1 and leaves it thickest, at 2.7, halfway.
      whirl.add(
        tube(coil, (t) => 0.1 + 2.6 * Math.sin(t * Math.PI), { along: 48, around: 8 }),
        radiant(colour),
      );
    }
    return whirl;
  },
};

function floating(pose: Pose, { act, t }: Moment): Pose {
  // Sideways movement of the root is dropped, and its height is kept at 40% in an attack and fixed
  // otherwise, so the figure stays over its carrier.
  const root: Vec = [0, act === 'attack' ? pose.root[1] * 0.4 : -0.6, pose.root[2]];
  const gliding: Partial<Pose> = {
    hip: [11, 0, 0],
    chest: [2, Math.sin(t * TAU) * 3, 0],
    rightHand: [-9, -13, -9],
    leftHand: [9, -13, -9],
  };
  const feet = {
    rightFoot: [-3.4, 0, root[2] - 2],
    leftFoot: [3.4, 0, root[2] + 2],
    rightToes: ZERO,
    leftToes: ZERO,
  } as const;
  // Later spreads win: the gliding arms and torso replace the pose's while running, and feet, root
  // and closed coat apply to every act. When the act isn't a run, spreading `false` adds nothing.
  return { ...pose, ...(act === 'run' && gliding), ...feet, root, coatOpen: 0 };
}

function addPennants(body: Body, colour: string): void {
  const silk = material(colour, {
    twoSided: true,
    jump: 0.8,
    paint: patch(GILT, (u, v) => v < 0.12 || v > 0.88 || u < 0.08 || Math.hypot(u - 0.35, v - 0.5) < 0.14),
  });
  for (const lean of [-0.95, -0.4, 0.4, 0.95]) {
    const root = body.onTorso(Math.PI, 52, 3);
    const along = rotate(body.skeleton.chestTurn, [Math.sin(lean), Math.cos(lean), -0.32]);
    // Within the plane of the chest this is at right angles to the pole and points away from the
    // middle, so flags on either side fly outwards.
    const out = rotate(body.skeleton.chestTurn, [Math.sign(lean) * Math.cos(lean), -Math.abs(Math.sin(lean)), -0.4]);
    // Outer poles are shorter: a lean of 0.95 gives 54.7, one of 0.4 gives 62.4.
    const length = 68 - Math.abs(lean) * 14;
    body.add(tube(line(root, step(root, along, length)), 0.7, { along: 2 }), gold());
    body.add(spike([step(root, along, length), step(root, along, length + 6)], 1.5), gold());
    // At u = 0 the cloth follows the top 24 units of the pole; at u = 1 every v lands 20 below the
    // tip, which draws the flag to a point. The wave is multiplied by u, so the edge on the pole
    // stays put.
    const cloth = (u: number, v: number) =>
      add(step(step(root, along, length - lerp(v * 24, 20, u)), out, u * (19 + zigzag(v * 4) * 2)), [
        0,
        0,
        Math.sin(body.flutter - u * 5 + lean) * 2.4 * u,
      ]);
    body.add(grid(10, 8, cloth), silk);
  }
}

function moreArms(body: Body, weapons: readonly Weapon[]): Model[] {
  return weapons.map((weapon, i) => {
    const [side, high] = [i % 2 ? 1 : -1, i < 2];
    const hand: Vec = [side * 19, (high ? 7 : -5) + Math.sin(body.flutter + i), high ? -3 : -8];
    // Solves a whole skeleton for each further arm. Both hands get the same target so that either
    // side can be read, and just the arm at `i % 2` is used.
    const { arms, chestTurn } = skeletonOf({
      ...body.pose,
      rightHand: hand,
      leftHand: hand,
      rightElbow: [-0.3, -1, 0],
      leftElbow: [0.3, -1, 0],
    });
    const arm = arms[i % 2];
    // The arm goes straight into the body while the weapon is returned, so the caller has to run
    // this before staging and add the returned models itself.
    addArm(body, arm, false);
    // Tilt and scale are applied about the weapon's own origin first; the second placing then
    // turns it with the chest and moves it to the wrist.
    const tilted = forged(weapon).placed({ turn: rotation(0, 0, -side * (high ? 0.3 : 1)), scale: 0.8 });
    return tilted.placed({ at: add(arm.wrist, [side * 2, 1, 0]), turn: chestTurn });
  });
}

function addSnout(body: Body, colour: string): void {
  // The absolute x mirrors one nostril to both sides, z > 0 keeps them on the front, and the 0.7
  // makes them taller than wide.
  const nostrils = patch('#6a2c38', (x, y, z) => z > 0 && Math.hypot(Math.abs(x) - 2.2, y * 0.7) < 1.1);
  body.addToHead(ellipsoid([0, -8, 17.5], [6, 4.2, 4.4]), material(colour, { paint: nostrils }));
  for (const side of SIDES) {
    body.addToHead(ear([side * 15, 3, 4], [side * 34, -6 + Math.sin(body.flutter), 6], 3, true), material(colour));
    body.addToHead(ellipsoid([side * 24, -1, 5], [11, 7.5, 2], rotation(0, 0, -side * 0.6)), material(body.skin));
    body.addToHead(
      spike(
        [
          [side * 6, -13, 14],
          [side * 9, -11, 17],
          [side * 10, -5, 18],
        ],
        1.5,
      ),
      material('#fff6dc'),
    );
  }
}

/** What shines and floats round one who is on their feet. */
function splendour(look: Immortal, { skeleton, flutter }: Body): Model[] {
  const back = { at: skeleton.neck, turn: skeleton.chestTurn };
  // The sash turns with the chest; the wheel and the charms follow a joint's position without its
  // turn.
  const pieces = [
    look.wheel && wheel(look.wheel, flutter).placed({ at: add(skeleton.neck, [0, 17, -23]) }),
    look.sash && sash(look.sash, 31, flutter).placed({ at: place([0, 6, -19], back), turn: back.turn }),
    look.orbit && orbit(look.orbit, 30, flutter).placed({ at: add(skeleton.pelvis, [0, -4, 0]) }),
    look.wings && wingsOn(skeleton, look.wings),
  ];
  // An option that is absent leaves `undefined` in the list, which must not reach `body.with`.
  return pieces.filter((piece) => piece instanceof Model);
}

export const immortal =
  (look: Immortal): Figure =>
  (moment) => {
    const { size = 1, afloat, headScale = 1 } = look;
    const [lying, held] = [isLying(moment), look.heavy ? POLEARM : look.weapon];
    // Someone lying or riding has no carrier, and so neither the floating pose nor the lift.
    const carrier = lying || moment.riding ? undefined : afloat;
    const onFoot = carrier ? floating(poseOf(moment), moment) : poseOf(moment);
    const pose = held ? carried(onFoot, held, moment) : onFoot;
    const body = dressed(look, pose, !held);
    if (look.snout) addSnout(body, look.snout);
    if (look.pennants && !lying) addPennants(body, look.pennants);
    const arsenal = moreArms(body, lying ? [] : (look.moreArms ?? []));
    const pieces = [staged(body.with(...arsenal, ...(lying ? [] : splendour(look, body))), moment)];
    if (look.heavy) pieces.push(wielded(heavy(look.heavy), pose, moment));
    else if (look.weapon) pieces.push(weaponIn(pose, look.weapon, moment));
    // Follows the root in z, the direction in which `floating` lets it move; x is held at 0 there.
    if (carrier) pieces.push(CARRIERS[carrier.on](carrier.colour, body.flutter).placed({ at: [0, 0, pose.root[2]] }));

    const lift: Vec = [0, carrier ? FLOATING_HEIGHT + Math.sin(body.flutter) * 1.4 : 0, 0];
    // A rider of any size keeps the seat that all mounts share.
    const at = moment.riding ? mul(SEAT, 1 - size) : mul(lift, size);
    // The head uses the same `at` as the model, so it follows lift and seat. At size 1 a floating
    // figure's head is at about 87 + 11 = 98, give or take 1.4.
    return {
      model: new Model()
        .with(...pieces)
        .sized(size)
        .placed({ at }),
      head: { at: step(at, [0.5, 87, 0], size), radius: 19.5 * size * headScale },
    };
  };

/** One who is carried: cross-legged on a lotus, which rests on clouds. */
export function enthroned(look: Immortal, petals: string, t: number): Model {
  // `riding: true` places the sitter at SEAT and suppresses any carrier of the look's own.
  const sitter = immortal(look)({ act: 'stand', t, facing: 'dr', riding: true }).model;
  // Each z serves as position and as phase, so the two clouds bob out of step, once while t runs
  // from 0 to 1.
  const clouds = [-16, 15].map((z) =>
    cloud(petals, 22).placed({ at: add(SEAT, [z * 0.5, -19 + Math.sin(t * TAU + z), z]) }),
  );
  return sitter.with(lotus(petals, 36).placed({ at: add(SEAT, [0, -13, 2]) }), ...clouds).placed({ at: [0, -19, 0] });
}
