import { ActKinds } from '#s/m/activy/ActKinds';
import { PageKind } from '#s/m/activy/kinds';
import type { Feature } from '#s/reg/Feature';

/** Common pages of activities. */
export default {
  models() {
    ActKinds.I.add(PageKind.tasks, { page: 'p/m/newAct/comPnl/ActFL' });
    ActKinds.I.add(PageKind.gifts, { page: 'p/m/newAct/comPnl/ActGf' });
    ActKinds.I.add(PageKind.shop, { page: 'p/m/newAct/comPnl/ActSC' });
    ActKinds.I.add(PageKind.jump, { page: 'p/m/newAct/comPnl/HfXyKh' });
  },
} satisfies Feature;
