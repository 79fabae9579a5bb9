import type { Feature } from '#s/reg/Feature';
import { QieCuoN } from './QieCuoN';

/** Friendly fights. */
export default { packets: () => QieCuoN.I } satisfies Feature;
