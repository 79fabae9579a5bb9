import type { Feature } from '#s/reg/Feature';
import { SYFBM } from './SYFBM';
import { SYFBN } from './SYFBN';
import { SYFBMap } from './scene/SYFBMap';

export default {
  models: () => [SYFBM.I, SYFBMap.I],
  packets: () => SYFBN.I,
} satisfies Feature;
