import type { Feature } from '#s/reg/Feature';
import { ActComN } from './ActComN';

export default { packets: () => ActComN.I } satisfies Feature;
