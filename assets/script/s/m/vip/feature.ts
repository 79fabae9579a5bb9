import type { Feature } from '#s/reg/Feature';
import { VipN } from './VipN';

export default { packets: () => [VipN.I] } satisfies Feature;
