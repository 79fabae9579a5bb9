import { single } from '#m/uts/single';

class Unasked extends Set<string | number> {}

/** Whether the player has ticked "do not ask again" for this question. It holds until the client restarts. */
export function isUnasked(key: string | number): boolean {
  return single(Unasked).has(key);
}

export function setUnasked(key: string | number, ticked: boolean): void {
  if (ticked) single(Unasked).add(key);
  else single(Unasked).delete(key);
}
