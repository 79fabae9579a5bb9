import type { Feature } from '#s/reg/Feature';
import { ChgNet } from './ChgNet';

export default { packets: () => ChgNet.I() } satisfies Feature;
