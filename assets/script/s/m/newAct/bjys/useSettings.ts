import { ownStorage } from '#m/mgr/ownStorage';
import { USE_COUNTS } from './ids';

const keyOf = (actId: number) => `uses_${actId}`;

/** The place of the player's choice in `USE_COUNTS`. */
export function getNowWorshipIdx(actId: number): number {
  const chosen = Number(ownStorage.get(keyOf(actId)));
  return chosen in USE_COUNTS ? chosen : 0;
}

export function setWorshipIdx(actId: number, index: number): void {
  ownStorage.set(keyOf(actId), index);
}

/** How many uses a tap on an item makes; below 0, as many as the player can pay. */
export const getWorshipCount = (actId: number) => USE_COUNTS[getNowWorshipIdx(actId)];
