import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { FestivalKind } from './kinds';
import { YHFDN } from './YHFDN';
import { YHZYN } from './YHZYN';

/** Lucky bags, double wheel and fireworks night. */
export default {
  models() {
    ActKinds.I.add(FestivalKind.bags, { page: 'p/m/newAct/dqd/YHFDPg' });
    ActKinds.I.add(FestivalKind.wheels, { page: 'p/m/newAct/dqd/DqdTurn' });
    ActKinds.I.add(FestivalKind.fireworks, { page: 'p/m/newAct/dqd/yhzy/YHZYPan' });
  },
  packets: () => [YHFDN.I, YHZYN.I],
} satisfies Feature;
