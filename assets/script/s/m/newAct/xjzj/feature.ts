import type { Feature } from '#s/reg/Feature';
import { openBig } from '#s/uts/openBig';
import { OverviewFn } from './ids';

export default {
  routes: { [OverviewFn.overview]: () => openBig('p/m/newAct/xjzj/XJZJ') },
} satisfies Feature;
