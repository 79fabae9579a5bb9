import type { Feature } from '#s/reg/Feature';
import { SSLBN } from './SSLBN';

/** Pet shares. */
export default { packets: () => [SSLBN.I] } satisfies Feature;
