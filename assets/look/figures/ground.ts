import { FACINGS, type Facing } from './moments';
import { groundAxes } from './render/camera';
import type { Model } from './solid/Model';
import { step } from './solid/vector';

/** What would sink into the ground (cloth, hair, tails) spreads on it instead, towards the viewer. */
export function restingOnGround(model: Model, facing: Facing): Model {
  const { near } = groundAxes(FACINGS[facing].yaw);
  return model.reshaped((point) => {
    const sunk = 1 - point[1];
    return sunk > 0 ? step([point[0], 1 - sunk * 0.03, point[2]], near, sunk * 0.7) : point;
  });
}
