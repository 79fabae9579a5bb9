import type { Feature } from '#s/reg/Feature';
import { RedLgc } from './RedLgc';
import { RedN } from './RedN';

/** Badges. */
export default { models: () => RedLgc.I, packets: () => RedN.I } satisfies Feature;
