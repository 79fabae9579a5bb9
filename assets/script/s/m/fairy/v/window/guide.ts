import { GuideM } from '#s/m/guide/GuideM';

/** The deeds that the guides of the fairies' window teach. */
export const UNLOCKING = [306];
export const LEVELLING = [201, 220];

/** A guide runs that teaches one of these deeds, and the deed is not done yet. */
export function isGuiding(counterTypes: readonly number[]): boolean {
  const guide = GuideM.I.getZT();
  return guide !== null && counterTypes.includes(guide.CounterType) && !GuideM.I.getTaskS();
}
