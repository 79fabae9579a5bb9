import { ActKinds } from '#s/m/activy/ActKinds';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import type { Feature } from '#s/reg/Feature';

/** Opening gift. */
export default {
  models: () => ActKinds.I.add(OpeningKind.openingGift, { page: 'p/m/newAct/opnGft/OpnGft' }),
} satisfies Feature;
