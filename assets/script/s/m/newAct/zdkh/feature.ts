import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { EGGS_KIND } from './kinds';

/** Egg carnival (砸蛋狂欢). */
export default {
  models: () => ActKinds.I.add(EGGS_KIND, { page: 'p/m/newAct/zdkh/ZDUI' }),
} satisfies Feature;
