import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import type { Feature } from '#s/reg/Feature';

/** Seven days. */
export default {
  models() {
    // An activity inside it hands over its own id.
    ActKinds.I.add(OpeningKind.sevenDays, { open: (actId, inside) => Views.SevDay.Show(actId, Number(inside)) });
  },
} satisfies Feature;
