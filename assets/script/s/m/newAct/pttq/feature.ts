import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { CelebrationKind } from './kinds';

/** Celebrations (普天同庆). */
export default {
  models() {
    ActKinds.I.add(CelebrationKind.list, { page: 'p/m/newAct/pttq/PTTQPg' });
    ActKinds.I.add(CelebrationKind.slots, { page: 'p/m/newAct/pttq/PTTQSPg' });
  },
} satisfies Feature;
