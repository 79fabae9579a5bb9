import { Views } from '#m/ui/Views';
import type { WinBB } from '#s/com/v/WinBB';
import { type ActKind, ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { PASS_TASKS_KIND, UIACTTYPE } from './kinds';

const page: ActKind = {
  page: 'p/m/newAct/fsPass/FSPass',
  init: (node, actId, host) => Views.FSPass.of(node)?.init(actId, host as WinBB),
};

/** Festival pass (封神金令). */
export default {
  models() {
    ActKinds.I.add([UIACTTYPE.FSL, UIACTTYPE.ZSBZ], page);
    ActKinds.I.add(PASS_TASKS_KIND, { page: 'p/m/newAct/fsPass/FSTask' });
  },
} satisfies Feature;
