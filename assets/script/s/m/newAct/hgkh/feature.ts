import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { RETURN_CARNIVAL_KIND } from './ids';

/** Homecoming carnival. */
export default {
  models: () => ActKinds.I.add(RETURN_CARNIVAL_KIND, { page: 'p/m/newAct/hgkh/HGKH' }),
} satisfies Feature;
