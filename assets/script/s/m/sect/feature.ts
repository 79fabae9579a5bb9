import type { Feature } from '#s/reg/Feature';
import { SectN } from './SectN';

export default { packets: () => [SectN.I] } satisfies Feature;
