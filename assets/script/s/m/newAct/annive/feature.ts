import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { AnniversaryKind } from './ids';

/** Anniversary (周年庆典). */
export default {
  models() {
    ActKinds.I.add(AnniversaryKind.vote, { page: 'p/m/newAct/annive/SSBP' });
    ActKinds.I.add(AnniversaryKind.cake, { page: 'p/m/newAct/annive/ZNDG' });
    ActKinds.I.add(AnniversaryKind.tree, { page: 'p/m/newAct/annive/ZNXY' });
  },
} satisfies Feature;
