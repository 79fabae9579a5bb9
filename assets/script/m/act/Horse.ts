/*
 * Builds a node whose only child is one actor part, made from the given sheet id with a fixed
 * facing and riding action.
 */
import { Node } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import type { ResId } from './AiaBse';
import { AiaCom } from './AiaCom';

/** A mount without a rider, for panels. */
export class Horse extends Node {
  readonly horse: AiaCom;

  constructor(resourceID: ResId) {
    super('Horse');
    this.horse = new AiaCom(resourceID, ACTION_RES_TYPE.HORSE, ACTION_DIRECT.SHOW, ACTION_TYPE.RIDE_ATTACK);
    this.addChild(this.horse);
  }
}
