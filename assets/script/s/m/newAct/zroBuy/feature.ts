import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { ZERO, ZeroKind } from './kinds';
import { ZeroGfN } from './ZeroGfN';

/** Zero-cost gifts (零元购). */
export default {
  models: () => ActKinds.I.add(ZeroKind.window, { open: (_, actId) => Views.ZroBuy.Show(Number(actId) || undefined) }),
  packets: () => ZeroGfN.I,
  badges: () => [
    { id: RId.Zero_Btn_Ye, parent: RId.ActBase + ZERO.window },
    { id: RId.ActBase + ZERO.page, parent: RId.Zero_Btn_Ye },
    { id: RId.ActBase + ZERO.shop, parent: RId.Zero_Btn_Ye },
  ],
} satisfies Feature;
