import type { Feature } from '#s/reg/Feature';
import { HdBoN } from './HdBoN';

export default { packets: () => [HdBoN.I] } satisfies Feature;
