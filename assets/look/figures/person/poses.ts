/** What people do. One pose serves every costume and, with small helps for the viewer, every facing. */
import { FACINGS, type Facing, LOOP_FRAMES, type Moment } from '../moments';
import { groundAxes } from '../render/camera';
import { SEAT, seatBounce } from '../seat';
import { DEGREE, ease, fraction, lerp, TAU } from '../solid/scalar';
import {
  add,
  compose,
  DOWN,
  inverse,
  mix,
  mul,
  type Placement,
  rotate,
  rotation,
  turnedAbout,
  type Vec,
  ZERO,
} from '../solid/vector';
import { AT_REST, type Pose } from './rig';

/**
 * Turns a moment into the pose of the skeleton and into the place where the finished figure goes.
 * `poseOf` picks the pose for the act, lets `ride` swap the lower body when the person is mounted,
 * and then sets the cloth phase and the turn of the head. `placementOf` is asked separately, after
 * the body has been built, and puts it on the ground, on the seat or lying down. The two halves
 * must agree about a fallen person, so both take their rotation from `lyingTurn`. Fixed poses
 * spread a base pose and override parts of it, so a change to `READY` reaches those built on it.
 */
const { sin, cos, abs, PI } = Math;

/** The weapon low behind: every move on foot starts from here. */
const READY: Pose = {
  ...AT_REST,
  root: [0, -1.2, 0],
  hip: [2, -10, 1],
  chest: [0, 2, -2],
  head: [1, 4, 2],
  rightHand: [-10.5, -16, -2.5],
  rightElbow: [-1, 0.1, -0.5],
  leftHand: [-0.5, -11, 9.5],
  leftElbow: [1, -0.4, 0.1],
  leftHandOpen: true,
  rightFoot: [-6.4, 0, -4],
  leftFoot: [5.2, 0, 4.2],
  rightKnee: [-0.5, 0, 1],
  leftKnee: [0.3, 0, 1],
  rightToes: [0, -30, 0],
  wind: [-1.5, 0, -2.5],
  hairWind: [-2, 0, -3.5],
  weapon: [-0.6, -0.34, -0.72],
  weaponEdge: [0.9, -0.2, -0.3],
};

/**
 * The motions are sines of one full turn, so t = 0 and t = 1 give the same pose and the loop
 * closes. The gusts lag behind the breath, and the hair lags more than the cloth. The feet come
 * unchanged from `READY`, so they stay planted while the pelvis moves by 0.45.
 */
function stand(t: number): Pose {
  const breath = sin(TAU * t);
  const gust = (lag: number) => sin(TAU * t - lag);
  return {
    ...READY,
    root: [0, -1.2 + breath * 0.45, 0],
    chest: [breath * 1.2, 2, -2],
    head: [1 - breath * 1.2, 4, 2],
    rightHand: [-10.5, -16 + breath * 0.5, -2.5],
    leftHand: [-0.5, -11 + breath * 0.6, 9.5],
    wind: [-1.5 + gust(0.8) * 1.1, 0, -2.5 + gust(0.5)],
    hairWind: [-2 + gust(1.2) * 1.6, 0, -3.5 + gust(1) * 1.2],
  };
}

/** One foot through the running cycle, which starts as it strikes the ground in front. */
function stride(cycle: number, x: number): { foot: Vec; toes: Vec } {
  // The share of the cycle spent on the ground. It is below one half and the feet run half a cycle
  // apart, so both are in the air for t between 0.42 and 0.5, and again from 0.92 to 1.
  const onGround = 0.42;
  const u = fraction(cycle);
  // The foot moves back at constant speed with y at 0. The squared term delays the roll onto the
  // toes: halfway through contact z is 0, but the toes are at -6 degrees, just a quarter of the
  // way from -18 to 30. `x` doubles as a slight outward turn, since its sign matches the side.
  if (u < onGround)
    return { foot: [x, 0, lerp(13, -13, u / onGround)], toes: [lerp(-18, 30, (u / onGround) ** 2), x, 0] };
  // The swing starts at z = -13 and ends at z = 13, both at ground height, so the foot's position
  // joins up with the contact phase. The power of 0.75 puts the highest point at about 0.4 of the
  // swing, before its middle.
  const swing = (u - onGround) / (1 - onGround);
  return {
    foot: [x, sin(swing ** 0.75 * PI) * 14, lerp(-13, 13, ease(0, 1, swing)) - sin(swing * PI) * 3],
    toes: [lerp(70, -18, ease(0.05, 0.95, swing)), x, 0],
  };
}

function gale(t: number): Pick<Pose, 'wind' | 'hairWind'> {
  // The flap runs twice per loop. It needs a whole number of turns, or the cloth would jump when
  // the loop restarts.
  const [sway, flap] = [sin(TAU * t), cos(TAU * t * 2)];
  return { wind: [sway, 1.4 * flap, -13], hairWind: [sway * 1.6, 3.5 + flap * 1.5, -12] };
}

/** The weapon trails; on the side of the viewer it would point straight at them. */
const trailing = (facing: Facing, rise: number): Vec => (facing === 'ur' ? [0, rise - 0.2, -1] : [-0.5, rise, -0.86]);

function run(t: number, facing: Facing): Pose {
  // The left foot is the right one half a cycle later. `stride` wraps the cycle, so t + 0.5 may
  // exceed 1.
  const [right, left] = [stride(t, -3.6), stride(t + 0.5, 3.6)];
  const swing = sin(TAU * t + 0.5);
  // The absolute sine lifts the pelvis twice per loop, once for each step, between -3.4 and 1.6.
  // The chest's angles add to the hip's: at full swing the hips turn -8 degrees and the shoulders
  // -8 + 17 = 9, so they twist against each other.
  return {
    ...AT_REST,
    ...gale(t),
    root: [0, -3.4 + abs(sin(TAU * t + 0.35)) * 5, 0],
    hip: [17, -8 * swing, 0],
    chest: [7, 17 * swing, 0],
    head: [6, 0, 0],
    rightHand: [-7.5, -12.5, -11 + 4 * swing],
    rightElbow: [-1, 0.2, -0.3],
    leftHand: [2 - 2 * swing, -11 + abs(swing) * 3, 4 - 12 * swing],
    leftElbow: [1, -0.2, -0.7],
    rightFoot: right.foot,
    leftFoot: left.foot,
    rightToes: right.toes,
    leftToes: left.toes,
    rightKnee: [-0.1, 0, 1],
    leftKnee: [0.1, 0, 1],
    coatOpen: 26,
    weapon: trailing(facing, 0.12 * swing),
    weaponEdge: [0.8, 0, -0.5],
  };
}

/**
 * The body draws back to z = -3, so loose cloth and hair are carried forward, opposite to the
 * movement.
 */
const WIND_UP: Pose = {
  ...READY,
  root: [-1, -2.5, -3],
  hip: [-2, -24, 0],
  chest: [-5, -22, -4],
  head: [2, 16, 0],
  rightHand: [-9, 2, -5],
  rightElbow: [-1, -0.4, -0.4],
  leftHand: [-2, -8, 11],
  leftElbow: [1, 0, 0.4],
  rightFoot: [-6.5, 0, -7],
  leftFoot: [5, 0, 5],
  weapon: [-0.35, 0.75, -0.55],
  weaponEdge: [1, 0.2, 0.3],
  wind: [2, 0, 2],
  hairWind: [2, 0, 2],
};
/**
 * Whatever is left out here, such as the left foot, comes from `WIND_UP`, so the front foot holds
 * its place while the body coils further.
 */
const COILED: Pose = {
  ...WIND_UP,
  root: [-1, -3.2, -4.5],
  hip: [-4, -34, 0],
  chest: [-8, -32, -6],
  head: [3, 22, 0],
  rightHand: [-7, 10.5, -5],
  rightElbow: [-1, 0.2, -0.4],
  leftHand: [-4, -6, 12],
  leftElbow: [1, 0.2, 0.4],
  rightFoot: [-6.5, 0, -8],
  weapon: [0.05, 0.62, -0.78],
  weaponEdge: [1, 0, 0],
  wind: [3, 0, 1],
  hairWind: [3, 0, 2],
  expression: 'fierce',
};
/**
 * The left foot is still 2 above the ground at z = 13: the step lands in `STRIKE`.
 */
const OVERHEAD: Pose = {
  ...READY,
  root: [0, -2.6, 4],
  hip: [10, 2, 0],
  chest: [6, 8, 0],
  head: [4, 0, 0],
  rightHand: [-13, 12, -1],
  rightElbow: [-1, 0.1, -0.2],
  leftHand: [6, -13, -5],
  leftElbow: [1, 0, -0.6],
  rightFoot: [-6, 0, -10],
  leftFoot: [5, 2, 13],
  rightToes: [20, -30, 0],
  coatOpen: 14,
  weapon: [-0.08, 0.93, 0.36],
  weaponEdge: [1, 0.1, 0.3],
  wind: [-3, 0, -6],
  hairWind: [-4, 2, -9],
  expression: 'shout',
};
/**
 * The feet stand 33 apart in depth, from -15 to 18. The bones have fixed lengths, so the pelvis
 * has to sink by 7.6 for the legs to span that; change the root and the feet together.
 */
const STRIKE: Pose = {
  ...READY,
  root: [1, -7.6, 9],
  hip: [21, 20, 0],
  chest: [12, 24, 4],
  head: [2, -6, 0],
  rightHand: [4, -8, 17.5],
  rightElbow: [-1, 0.4, 0.2],
  leftHand: [9, -10, -9],
  leftElbow: [1, 0.2, -0.6],
  rightFoot: [-6, 0, -15],
  leftFoot: [5, 0, 18],
  rightToes: [36, -30, 0],
  coatOpen: 22,
  weapon: [0.5, -0.3, 0.8],
  weaponEdge: [0.8, 0.5, -0.3],
  wind: [-6, 1, -7],
  hairWind: [-7, 4, -11],
  expression: 'shout',
};
/**
 * Root and feet are inherited from `STRIKE`, so the stance is frozen while trunk, arms and weapon
 * carry on.
 */
const FOLLOW_THROUGH: Pose = {
  ...STRIKE,
  hip: [20, 24, 0],
  chest: [12, 30, 4],
  rightHand: [8, -11, 14.5],
  leftHand: [9, -9, -10],
  weapon: [0.82, -0.36, 0.42],
  weaponEdge: [0.5, 0.8, -0.3],
  wind: [-2, 0, -2],
  hairWind: [-2, 1, -4],
  expression: 'fierce',
};
/**
 * Serves as an end point for the blends in `attack` and is not shown unmixed.
 */
const RECOVERY: Pose = {
  ...READY,
  root: [0, -3, 4],
  hip: [8, 4, 0],
  chest: [4, 8, 0],
  head: [2, 0, 0],
  rightHand: [-4, -13, 9],
  rightElbow: [-1, 0.2, -0.2],
  rightFoot: [-6, 0, -7],
  leftFoot: [5, 0, 9],
  rightToes: [10, -30, 0],
  coatOpen: 10,
  weapon: [0.25, -0.62, 0.45],
  weaponEdge: [0.9, 0.2, -0.3],
  wind: [2, 0, 1],
  hairWind: [2, 0, 1],
};

/**
 * Walks the keys of `from`, so both poses need the same set of keys; spreading `AT_REST` at the
 * root of each gives them that, `expression` included. Vectors and numbers are interpolated. Flags
 * and expressions cannot be, so they switch at t = 0.5: a blend of 0.64 already has the expression
 * of `to`.
 */
function between(from: Pose, to: Pose, t: number): Pose {
  const mixed = Object.entries(from).map(([key, a]) => {
    const b = to[key as keyof Pose];
    if (typeof a === 'object' && typeof b === 'object') return [key, mix(a, b, t)];
    return [key, typeof a === 'number' && typeof b === 'number' ? lerp(a, b, t) : t < 0.5 ? a : b];
  });
  return Object.fromEntries(mixed);
}

/** Seen from behind, the blow ends on the weapon's side, or the body would hide it. By frame. */
const BLOW_SEEN_FROM_BEHIND: Record<number, Pick<Pose, 'rightHand' | 'weapon'> | undefined> = {
  4: { rightHand: [-8, -1, 15], weapon: [-0.42, 0.34, 0.84] },
  5: { rightHand: [-8.5, -6, 14.5], weapon: [-0.66, -0.14, 0.74] },
  6: { rightHand: [-9, -10, 12], weapon: [-0.74, -0.38, 0.56] },
  7: { rightHand: [-10, -14, 4], weapon: [-0.66, -0.5, 0.3] },
};

function attack(t: number, facing: Facing): Pose {
  // Indexes the list of eight poses below, so t times `LOOP_FRAMES` must stay within 0 and just
  // under 8; past the end there is no pose.
  const frame = Math.floor(t * LOOP_FRAMES);
  // Frames 6 and 7 ease back to the start of the loop. The root's z goes from 9 to 9 - 5 * 0.64 =
  // 5.8, then to 4 - 4 * 0.3 = 2.8, and frame 0 is at 0.
  const settling = [between(FOLLOW_THROUGH, RECOVERY, 0.64), between(RECOVERY, READY, 0.3)];
  const pose = [READY, WIND_UP, COILED, OVERHEAD, STRIKE, FOLLOW_THROUGH, ...settling][frame];
  const shown = facing === 'ur' && BLOW_SEEN_FROM_BEHIND[frame];
  if (!shown) return pose;
  // The lean is kept but the turn is replaced: a strike twisted 20 + 24 = 44 degrees to the left
  // becomes 6 + 10 = 16 to the right. That takes the trunk to the weapon's side along with the
  // hand.
  return { ...pose, ...shown, rightElbow: [-1, 0.1, -0.3], hip: [pose.hip[0], -6, 0], chest: [pose.chest[0], -10, 0] };
}

const HIT: Pose = {
  ...READY,
  root: [0, -2.5, -4],
  hip: [-14, 10, 3],
  chest: [-10, 14, 5],
  head: [-12, 6, 12],
  rightHand: [-13, -6, 5],
  rightElbow: [-0.6, -1, -0.2],
  leftHand: [11, -3, 8],
  leftElbow: [0.6, -1, -0.2],
  rightFoot: [-6, 0, -8],
  leftFoot: [6, 3.5, 6],
  leftToes: [-22, 16, 0],
  weapon: [-0.8, 0.55, -0.15],
  weaponEdge: [0.4, 0.8, 0],
  wind: [2, 1, 7],
  hairWind: [3, 2, 8],
  expression: 'hurt',
};

/** Posed upright and then laid across the picture, head to the left; gravity is turned with it. */
function fallen(facing: Facing): Pose {
  // `placementOf` later turns the whole figure by `lyingTurn`. Turning gravity by the inverse
  // first means that it points down again once the figure lies there, and the wind, a multiple of
  // it, lets cloth and hair sink to the ground.
  const gravity = rotate(inverse(lyingTurn(facing)), DOWN);
  return {
    ...AT_REST,
    hip: [8, 0, 0],
    chest: [8, 6, 6],
    head: [4, 0, 10],
    rightHand: [-9, 3, 7],
    rightElbow: [-1, 0, 0],
    leftHand: [6, -13, 8],
    leftElbow: [1, -0.2, 0],
    leftHandOpen: true,
    rightFoot: [-4.5, 7, 6],
    leftFoot: [5, 1, 2],
    rightToes: [32, -16, 0],
    leftToes: [30, 16, 0],
    rightKnee: [-0.4, 0, 1],
    coatOpen: 10,
    expression: 'closed',
    gravity,
    wind: mul(gravity, 5),
    hairWind: mul(gravity, 6),
  };
}

/**
 * The facing's yaw is taken back out, so that the body lies across the picture in every facing.
 * `fallen` and `placementOf` must both use this turn, or cloth would hang askew.
 */
function lyingTurn(facing: Facing) {
  const onItsSide = rotation(0, -FACINGS[facing].yaw * DEGREE, 84 * DEGREE);
  return compose(onItsSide, rotation(0, (facing === 'ur' ? 205 : 38) * DEGREE));
}

function show(t: number): Pose {
  const breath = sin(TAU * t);
  return {
    ...AT_REST,
    root: [1.2, -0.8 + breath * 0.4, 0],
    hip: [-1, 4, -4],
    chest: [breath - 2, -8, 8],
    head: [1, 4, -6],
    rightHand: [-10.5, -12 + breath * 0.4, 3],
    rightElbow: [-1, 0.1, -0.4],
    leftHand: [-2.5, -7 + breath * 0.5, 11],
    leftElbow: [1, -0.5, 0.2],
    leftHandOpen: true,
    rightFoot: [-7.4, 0, 4.5],
    leftFoot: [4, 0, -1.5],
    rightToes: [0, -32, 0],
    wind: [3.6 + sin(TAU * t - 0.8), 0, -1.5],
    hairWind: [11 + sin(TAU * t - 1.2) * 2, 0, -2],
    weapon: [-0.66, -0.66, 0.36],
    weaponEdge: [0.6, -0.5, 0.6],
  };
}

/**
 * The feet cross to the opposite sides. The left one is 0.6 higher and 1.5 further forward, so
 * that the shins do not run through each other. `seated` also makes skirts shorter and wider.
 */
const CROSS_LEGGED = {
  seated: true,
  coatOpen: 0,
  root: [0, -17, 0],
  rightFoot: [3.2, 16, 9],
  leftFoot: [-3.2, 16.6, 10.5],
  rightToes: [50, 24, 0],
  leftToes: [50, -24, 0],
  rightKnee: [-1, -0.15, 0.5],
  leftKnee: [1, -0.15, 0.5],
} satisfies Partial<Pose>;
/** How high above the ground point a cross-legged figure sits. */
const SITTING_HEIGHT = 16.5;

/** A rider does with the upper body what a person on foot does. */
function ride({ act, t, facing }: Moment, onFoot: Pose): Pose {
  // The order of the spreads matters: the crossed legs replace the root and feet of the pose on
  // foot, while its wind and chest remain. The hips are damped because the rider sits on them: a
  // strike's [21, 20, 0] becomes [12.6, 12, 0].
  const steady = { ...onFoot, ...CROSS_LEGGED, hip: mul(onFoot.hip, 0.6) };
  if (act === 'attack' || act === 'hit') return steady;
  if (act === 'fallen')
    return { ...steady, hip: [24, 0, 0], chest: [16, 0, 0], head: [30, 0, 8], expression: 'closed' };
  const restingArms = {
    rightHand: [-9, -13, 5],
    leftHand: [-1.5, -13, 10],
    weapon: [-0.85, 0.35, facing === 'ur' ? 0.1 : -0.4],
  } satisfies Partial<Pose>;
  if (act !== 'run') return { ...steady, ...restingArms };
  return {
    ...steady,
    ...restingArms,
    hip: [10, 0, 0],
    chest: [4 + sin(TAU * t) * 3, 0, 0],
    weapon: trailing(facing, 0.1),
  };
}

export function poseOf(moment: Moment): Pose {
  const { act, t, facing } = moment;
  // The entries are functions so that just the chosen act is worked out. A fallen rider starts
  // from `READY`, because `fallen` turns gravity for a body that lies down and a rider stays
  // upright.
  const onFoot = {
    stand: () => stand(t),
    run: () => run(t, facing),
    attack: () => attack(t, facing),
    hit: () => HIT,
    fallen: () => (moment.riding ? READY : fallen(facing)),
    show: () => show(t),
  }[act]();
  const pose = moment.riding ? ride(moment, onFoot) : onFoot;
  // Without the turn of the head towards the viewer the far eye is lost.
  return { ...pose, phase: t, head: add(pose.head, [0, FACINGS[facing].headTurn, 0]) };
}

/**
 * `staged` asks this too, to decide whether the figure must be rested on the ground, so it has to
 * match the choice in `placementOf`.
 */
export const isLying = ({ act, riding }: Moment): boolean => act === 'fallen' && !riding;

/** Where the posed figure and all that it wears belong: on the ground point, on the seat, or lying. */
export function placementOf(moment: Moment): Placement {
  // Lowers the figure by its sitting height so that the point it sits on, not its ground point,
  // meets the seat, and then follows the bounce.
  if (moment.riding) return { at: add(SEAT, [0, seatBounce(moment) - SITTING_HEIGHT, 0]) };
  if (!isLying(moment)) return { at: ZERO };
  const { right } = groundAxes(FACINGS[moment.facing].yaw);
  // The pivot at height 40 is the pelvis at rest, so the body tips over about its middle and not
  // about its feet.
  return turnedAbout([0, 40, 0], lyingTurn(moment.facing), add(mul(right, 15), [0, 13, 0]));
}
