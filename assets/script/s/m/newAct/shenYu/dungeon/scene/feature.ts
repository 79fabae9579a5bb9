import type { Feature } from '#s/reg/Feature';
import { SYFBMap } from './SYFBMap';

export default { models: () => [SYFBMap.I] } satisfies Feature;
