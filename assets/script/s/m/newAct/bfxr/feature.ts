import { ActKinds } from '#s/m/activy/ActKinds';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import type { Feature } from '#s/reg/Feature';

/** Extra drops of the opening. */
export default {
  models: () => ActKinds.I.add(OpeningKind.extraDrop, { page: 'p/m/newAct/bfxr/BFXRKh' }),
} satisfies Feature;
