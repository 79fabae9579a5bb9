import type { Feature } from '#s/reg/Feature';
import { DropN } from './DropN';

/** Drop lists of bosses. */
export default { packets: () => DropN.I } satisfies Feature;
