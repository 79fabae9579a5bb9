import type { Feature } from '#s/reg/Feature';
import { SkinN } from './SkinN';

export default { packets: () => [SkinN.I] } satisfies Feature;
