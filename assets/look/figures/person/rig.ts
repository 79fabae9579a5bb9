/** The skeleton that all people share, so that every weapon and wing fits everyone. */
import { clamp, curve, DEGREE, lerp } from '../solid/scalar';
import {
  add,
  DOWN,
  mix,
  type Rotation,
  reach,
  rotate,
  rotation,
  rotationInDegrees,
  type Side,
  type Vec,
  ZERO,
} from '../solid/vector';

export type Expression = 'calm' | 'closed' | 'smile' | 'fierce' | 'shout' | 'hurt';

/** Angles are degrees of lean, turn and tilt. */
export const AT_REST = {
  /** Offset of the pelvis. */
  root: ZERO,
  hip: ZERO,
  /** On top of the hip's angles. */
  chest: ZERO,
  /** In figure space. */
  head: ZERO,
  /** Hands are measured from their shoulder and turn with the chest. */
  rightHand: [-2.5, -19, 2] as Vec,
  leftHand: [2.5, -19, 2] as Vec,
  /** Elbows and knees give the direction in which the limb bends. */
  rightElbow: [-0.6, -0.2, -1] as Vec,
  leftElbow: [0.6, -0.2, -1] as Vec,
  rightKnee: [-0.25, 0, 1] as Vec,
  leftKnee: [0.25, 0, 1] as Vec,
  /** On the ground when y is 0. */
  rightFoot: [-5, 0, 0] as Vec,
  leftFoot: [5, 0, 0] as Vec,
  /** Degrees by which the toes point down, and to the figure's left. */
  rightToes: [0, -16, 0] as Vec,
  leftToes: [0, 16, 0] as Vec,
  leftHandOpen: false,
  /** Where loose cloth and hair are carried. */
  wind: ZERO,
  hairWind: ZERO,
  gravity: DOWN,
  /** Of the wave that travels through cloth and hair, 0..1. */
  phase: 0,
  /** Degrees by which coats part in front to show the legs. */
  coatOpen: 0,
  seated: false,
  /** Where the weapon points, and to which side its edge lies. */
  weapon: [0, 1, 0] as Vec,
  weaponEdge: [1, 0, 0] as Vec,
  /** Overrides the person's own. */
  expression: undefined as Expression | undefined,
};

export type Pose = typeof AT_REST;

/** Costumes measure heights along the torso: the pelvis lies at 37, the belt at 45, the neck at 63.5. */
export const PELVIS = 37;
export const SHOULDER = { x: 8.6, y: 60.3 };
const NECK = 63.5;
const PELVIS_ABOVE_GROUND = 40;
const ANKLE = 4.2;
const BONES = { upperArm: 11, forearm: 10.6, thigh: 17.2, shin: 16.8 };

export interface Arm {
  side: Side;
  shoulder: Vec;
  elbow: Vec;
  wrist: Vec;
}

export interface Leg {
  side: Side;
  hip: Vec;
  knee: Vec;
  ankle: Vec;
  footTurn: Rotation;
}

export interface Skeleton {
  pose: Pose;
  pelvis: Vec;
  waist: Vec;
  neck: Vec;
  head: Vec;
  hipTurn: Rotation;
  chestTurn: Rotation;
  headTurn: Rotation;
  /** Right, then left. */
  arms: readonly [Arm, Arm];
  legs: readonly [Leg, Leg];
  /** The middle of the torso and its turn at a costume height. */
  spine(height: number): { centre: Vec; turn: Rotation };
}

export function skeletonOf(pose: Pose): Skeleton {
  const hipTurn = rotationInDegrees(pose.hip);
  const chestTurn = rotationInDegrees(add(pose.hip, pose.chest));
  const headTurn = rotationInDegrees(pose.head);
  const pelvis = add([0, PELVIS_ABOVE_GROUND, 0], pose.root);
  const waist = add(pelvis, rotate(hipTurn, [0, 11, 0]));
  const neck = add(waist, rotate(chestTurn, [0, NECK - PELVIS - 11, 0]));
  const head = add(neck, add(rotate(chestTurn, [0, 4, 0]), rotate(headTurn, [0, 18, 1.2])));

  const arm = (side: Side, hand: Vec, bend: Vec): Arm => {
    const shoulder = add(neck, rotate(chestTurn, [side * SHOULDER.x, SHOULDER.y - NECK, 0]));
    const target = add(shoulder, rotate(chestTurn, hand));
    const [elbow, wrist] = reach(shoulder, target, BONES.upperArm, BONES.forearm, rotate(chestTurn, bend));
    return { side, shoulder, elbow, wrist };
  };
  const leg = (side: Side, foot: Vec, bend: Vec, toes: Vec): Leg => {
    const hip = add(pelvis, rotate(hipTurn, [side * 4.3, -2, 0]));
    const [knee, ankle] = reach(hip, add(foot, [0, ANKLE, 0]), BONES.thigh, BONES.shin, bend);
    return { side, hip, knee, ankle, footTurn: rotationInDegrees(toes) };
  };
  const spine = (height: number) => {
    const t = clamp((height - PELVIS) / (NECK - PELVIS));
    const beyond = rotate(height > NECK ? chestTurn : hipTurn, [0, height - lerp(PELVIS, NECK, t), 0]);
    const angle = (k: number) => (pose.hip[k] + pose.chest[k] * t) * DEGREE;
    const centre = add(mix(mix(pelvis, waist, t), mix(waist, neck, t), t), beyond);
    return { centre, turn: rotation(angle(0), angle(1), angle(2)) };
  };

  return {
    pose,
    pelvis,
    waist,
    neck,
    head,
    hipTurn,
    chestTurn,
    headTurn,
    spine,
    arms: [arm(-1, pose.rightHand, pose.rightElbow), arm(1, pose.leftHand, pose.leftElbow)],
    legs: [
      leg(-1, pose.rightFoot, pose.rightKnee, pose.rightToes),
      leg(1, pose.leftFoot, pose.leftKnee, pose.leftToes),
    ],
  };
}

/** The torso by costume height: half its width, and its depth to the front and to the back. */
export const TORSO = {
  man: {
    width: curve([33, 38, 44, 50, 56, 60, 62.5, 64.5, 67], [8.6, 8.5, 7.5, 8.6, 9.6, 9.3, 7.2, 4.4, 3.7]),
    front: curve([33, 38, 44, 52, 57, 61, 64.5, 67], [6.4, 6.3, 5.6, 6.6, 6.5, 5.2, 3.8, 3.3]),
    back: curve([33, 38, 44, 52, 58, 62, 64.5, 67], [6.6, 6.6, 5.4, 6.2, 6.4, 5, 3.9, 3.4]),
  },
  woman: {
    width: curve([33, 38, 44, 50, 56, 60, 62.5, 64.5, 67], [9, 8.8, 6.4, 7.5, 8.3, 8.1, 6.3, 3.9, 3.2]),
    front: curve([33, 38, 44, 49, 53.5, 57, 61, 64.5, 67], [6.4, 6.2, 5, 6.2, 7.4, 6.5, 4.9, 3.4, 3]),
    back: curve([33, 38, 44, 52, 58, 62, 64.5, 67], [7, 6.9, 4.9, 5.5, 5.7, 4.6, 3.5, 3]),
  },
};

export type Sex = keyof typeof TORSO;
