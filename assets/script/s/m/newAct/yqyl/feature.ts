import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { INVITATIONS_KIND, YQActType } from './kinds';
import { YQN } from './YQN';

/** Invitations. */
export default {
  models() {
    ActKinds.I.add(INVITATIONS_KIND, {
      open: (containerId, actId) => Views.YQPan.Show(containerId, Number(actId) || 0),
    });
    const kinds = [YQActType.YQYL, YQActType.MRFX, YQActType.HYZL, YQActType.FYTZ];
    ActKinds.I.add(kinds, { page: 'p/m/newAct/yqyl/YQYLPg' });
  },
  packets: () => YQN.I,
} satisfies Feature;
