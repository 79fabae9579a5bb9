import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { FUNCTION } from '#s/m/main/functionIds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { VipBadge } from './ids';
import { DayGift } from './kinds';
import { VipM } from './VipM';
import { VipN } from './VipN';

const on = [EId.On_S2CGetVipPrize, EId.On_DayGift_Get, EId.On_RoleAttr_Change];

/** VIP. */
export default {
  packets: () => [VipN.I],
  badges: () => [
    { id: RId.VIP_VipLabel, parent: RId.VIP_Main, when: () => VipM.I.getUnGetP(false), on },
    { id: RId.VIP_SVipLabel, parent: RId.VIP_Main },
    { id: VipBadge.SVip_Prize, parent: RId.VIP_SVipLabel, when: () => VipM.I.getUnGetP(true), on },
    { id: VipBadge.SVip_DayGift, parent: RId.VIP_SVipLabel, when: () => VipM.I.dayGiftState() === DayGift.Claimable },
  ],
  routes: { [FUNCTION.vip]: () => Views.VipP.Show() },
} satisfies Feature;
