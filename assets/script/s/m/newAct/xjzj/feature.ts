import type { Feature } from '#s/reg/Feature';
import { openBig } from '#s/uts/openBig';
import { OverviewFn } from './ids';

/** Overview of cross-server events. */
export default {
  routes: { [OverviewFn.overview]: () => openBig('p/m/newAct/xjzj/XJZJ') },
} satisfies Feature;
