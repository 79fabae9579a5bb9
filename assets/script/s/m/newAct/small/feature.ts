import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { SmallKind } from './kinds';

/** Small activities: sign-in, dice, timed shop. */
export default {
  models() {
    ActKinds.I.add(SmallKind.signIn, { page: 'p/m/newAct/small/FYYL' });
    ActKinds.I.add(SmallKind.yearShop, { page: 'p/m/newAct/small/PFLB' });
    ActKinds.I.add(SmallKind.dice, { page: 'p/m/newAct/small/FndTre' });
  },
} satisfies Feature;
