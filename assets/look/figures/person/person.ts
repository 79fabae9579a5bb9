/** From a look and a moment to a model. */
import { carried, weaponIn } from '../gear/grip';
import { restingOnGround } from '../ground';
import type { Moment } from '../moments';
import type { Model } from '../solid/Model';
import { ACCESSORIES } from './accessories';
import { Body } from './Body';
import { addHair } from './hair';
import { addHead } from './head';
import { HEADWEAR } from './headwear';
import type { Look } from './Look';
import { addArm, addLeg } from './limbs';
import { isLying, placementOf, poseOf } from './poses';
import type { Pose } from './rig';
import { addBelt, addCloudCollar, addTorso } from './robe';
import { addSkirt } from './skirt';
import { putOn } from './wardrobe';

export function dressed(look: Look, pose: Pose, emptyHanded = false): Body {
  const body = new Body(look, pose);
  const { legs, arms } = body.skeleton;
  for (const leg of legs) addLeg(body, leg);
  addTorso(body);
  for (const skirt of look.skirts) addSkirt(body, skirt);
  addBelt(body);
  addArm(body, arms[0], emptyHanded);
  addArm(body, arms[1], pose.leftHandOpen);
  if (look.cloudCollar) addCloudCollar(body, look.cloudCollar);
  putOn(body, ACCESSORIES, look.accessories);
  addHead(body);
  if (look.hair) addHair(body, look.hair);
  putOn(body, HEADWEAR, look.headwear);
  return body;
}

/** Puts what was built on the posed skeleton where the moment wants it. */
export function staged(model: Model, moment: Moment): Model {
  const placed = model.placed(placementOf(moment));
  return isLying(moment) ? restingOnGround(placed, moment.facing) : placed;
}

/** A role's body, whose right fist is ready for any weapon layer. */
export function roleBody(look: Look, moment: Moment): Model {
  return staged(dressed(look, poseOf(moment)), moment);
}

/** A person complete with the weapon of their look, if they have one. */
export function person(look: Look, moment: Moment): Model {
  const { weapon, size = 1 } = look;
  const pose = weapon ? carried(poseOf(moment), weapon, moment) : poseOf(moment);
  const body = staged(dressed(look, pose, !weapon), moment);
  return (weapon ? body.with(weaponIn(pose, weapon, moment)) : body).sized(size);
}
