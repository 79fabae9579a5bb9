import { ActKinds } from '#s/m/activy/ActKinds';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import type { Feature } from '#s/reg/Feature';
import { HFSZN } from './HFSZN';

/** First events after a merger. */
export default {
  models: () => ActKinds.I.add(OpeningKind.merged, { page: 'p/m/newAct/hfsz/HFSZ' }),
  packets: () => HFSZN.I,
} satisfies Feature;
