import type { ItemCount } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';

/** The price of one retrieval, which may be a fraction. */
export function findPrice(price: number, halfFromVip: number, vipLevel: number): number {
  return vipLevel >= halfFromVip ? price / 2 : price;
}

/** What an interception takes of an escort's reward. A full protection costs the server, not the one who intercepts. */
export function lootOf(reward: readonly ItemCount[], percent: number, protect: number, isDouble: boolean): ItemCount[] {
  const keep = WHOLE - protect || WHOLE;
  return reward
    .map(({ id, num }) => ({ id, num: Math.floor((num * (isDouble ? 2 : 1) * percent * keep) / (100 * WHOLE)) }))
    .filter(({ num }) => num > 0);
}
