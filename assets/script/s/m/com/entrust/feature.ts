import type { Feature } from '#s/reg/Feature';
import { EntrustN } from './EntrustN';

/** Commissions. */
export default { packets: () => EntrustN.I } satisfies Feature;
