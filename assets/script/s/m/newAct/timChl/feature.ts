import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { CHALLENGE_KIND } from './ids';

/** Challenge of new servers. */
export default {
  models: () => ActKinds.I.add(CHALLENGE_KIND, { open: (actId) => Views.TimChl.Show(actId) }),
} satisfies Feature;
