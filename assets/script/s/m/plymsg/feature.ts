import type { Feature } from '#s/reg/Feature';
import { ChgNet } from './ChgNet';

/** Name and switches. */
export default { packets: () => ChgNet.I() } satisfies Feature;
