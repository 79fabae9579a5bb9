import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { WORSHIP_KIND } from './ids';

/** Worship (仙子祈福). */
export default {
  models: () => ActKinds.I.add(WORSHIP_KIND, { page: 'p/m/newAct/bjys/BJYS' }),
} satisfies Feature;
