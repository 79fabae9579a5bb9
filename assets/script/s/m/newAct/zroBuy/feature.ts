import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { ActM } from '#s/m/activy/ActM';
import { hangBadge } from '#s/m/activy/hangBadge';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { ZERO, ZeroKind } from './kinds';
import { ZeroGfN } from './ZeroGfN';

/** Zero-cost gifts (零元购). */
export default {
  models() {
    ActKinds.I.add(ZeroKind.window, {
      open: (containerId, inside) => Views.ZroBuy.Show(Number(inside) || ActM.I().getChildActivitys(containerId)[0]),
    });
    ActKinds.I.add([ZeroKind.page, ZeroKind.shop], {
      arrived({ ActId }) {
        const [container] = ActM.I().containersOf(ActId);
        if (container) hangBadge(RId.Zero_Btn_Ye, RId.ActBase + container);
      },
    });
  },
  packets: () => ZeroGfN.I,
  badges: () => [
    { id: RId.Zero_Btn_Ye },
    { id: RId.ActBase + ZERO.page, parent: RId.Zero_Btn_Ye },
    { id: RId.ActBase + ZERO.shop, parent: RId.Zero_Btn_Ye },
  ],
} satisfies Feature;
