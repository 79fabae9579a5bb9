import type { Feature } from '#s/reg/Feature';
import { PInfoN } from './PInfoN';

export default { packets: () => [PInfoN.I] } satisfies Feature;
