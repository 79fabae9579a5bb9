import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { HEAT_VOTE_KIND } from './ids';

/** Heat vote (热度对决). */
export default {
  models: () => ActKinds.I.add(HEAT_VOTE_KIND, { page: 'p/m/newAct/rdbp/RDBP' }),
} satisfies Feature;
