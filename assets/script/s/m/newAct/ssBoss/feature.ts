import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { SSBOSS_KIND } from './ids';

/** Beast boss. */
export default {
  models() {
    ActKinds.I.add(SSBOSS_KIND, { page: 'p/m/newAct/ssBoss/SSBOSS' });
  },
} satisfies Feature;
