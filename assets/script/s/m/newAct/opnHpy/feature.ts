import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import type { Feature } from '#s/reg/Feature';

/** Opening carnival. */
export default {
  models() {
    // An activity inside it hands over its own id.
    ActKinds.I.add(OpeningKind.carnival, { open: (actId, inside) => Views.OpnHpy.Show(actId, Number(inside)) });
  },
} satisfies Feature;
