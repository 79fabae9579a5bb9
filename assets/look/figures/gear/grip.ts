/** How a weapon lies in the hand. */
import { FACINGS, type Moment } from '../moments';
import { isLying, placementOf } from '../person/poses';
import { type Pose, skeletonOf } from '../person/rig';
import { groundAxes } from '../render/camera';
import type { Model } from '../solid/Model';
import {
  across,
  add,
  cross,
  dot,
  fromAxes,
  length,
  mul,
  type Rotation,
  step,
  sub,
  UP,
  unit,
  type Vec,
} from '../solid/vector';
import { forged, type Weapon } from './weapons';

const isResting = ({ act }: Moment) => act === 'stand' || act === 'show';

/** At rest only a sword points down. This turns the weapon and leaves the hand, which roles have drawn in their body. */
export function pointed(pose: Pose, { kind }: Weapon, moment: Moment): Pose {
  if (kind === 'sword' || !isResting(moment)) return pose;
  return { ...pose, weapon: kind === 'fan' ? [-0.9, 0.05, -0.1] : [-0.42, 0.9, -0.2], weaponEdge: [-1, 0, 0] };
}

/** For people who always hold the same weapon, and so can also hold their arm to suit it. */
export function carried(pose: Pose, { kind }: Weapon, moment: Moment): Pose {
  if (kind === 'sword' || !isResting(moment)) return pose;
  if (kind === 'fan')
    return { ...pose, rightHand: [-6, -9, 9.5], rightElbow: [-1, -0.5, 0], weapon: [-0.55, 0.8, 0.1] };
  return {
    ...pose,
    rightHand: [-13, -10, 3],
    rightElbow: [-1, -0.4, -0.5],
    weapon: [-0.26, 1, -0.1],
    weaponEdge: [-1, 0, 0],
  };
}

function along(direction: Vec, edge: Vec): Rotation {
  const y = unit(direction);
  const x = unit(across(edge, y));
  return fromAxes(x, y, cross(x, y));
}

/** The weapon in the right fist, or on the ground before a fallen figure. */
export function weaponIn(pose: Pose, weapon: Weapon, moment: Moment): Model {
  const { right, near } = groundAxes(FACINGS[moment.facing].yaw);
  if (isLying(moment)) {
    const at = step(step(UP, near, 30), right, -14);
    return forged(weapon).placed({ at, turn: along(step(right, UP, 0.05), step(UP, near, 0.3)) });
  }
  // The flat is turned to the viewer, as a painter would draw it; else a blade shrinks to a line.
  const flat = cross(unit(pose.weapon), add(near, [0, 0.2, 0]));
  const shown = mul(unit(flat), dot(flat, pose.weaponEdge) < 0 ? -1 : 1);
  const edge = length(flat) > 0.15 ? step(shown, unit(pose.weaponEdge), 0.25) : pose.weaponEdge;
  const [{ elbow, wrist }] = skeletonOf(pose).arms;
  const inFist = { at: step(wrist, unit(sub(wrist, elbow)), 2.9), turn: along(pose.weapon, edge) };
  return forged(weapon).placed(inFist).placed(placementOf(moment));
}
