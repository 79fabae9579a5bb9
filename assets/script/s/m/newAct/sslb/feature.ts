import type { Feature } from '#s/reg/Feature';
import { SSLBN } from './SSLBN';

export default { packets: () => [SSLBN.I] } satisfies Feature;
