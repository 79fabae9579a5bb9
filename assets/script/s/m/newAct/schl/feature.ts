import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { FirstPayFn } from '#s/m/fstPay/ids';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { TotalBadge } from './ids';
import { SCHLM } from './SCHLM';

/** Gifts for all recharges (累充豪礼). */
export default {
  models() {
    LobbyPlugs.I.activityEntries.push({
      name: 'SCHLBtn',
      text: '累充豪礼',
      icon: 'i/m/actIcn/total-recharge',
      functionId: FirstPayFn.firstRecharge,
      badge: TotalBadge.Total_Recharge,
      open: () => Views.SCHL.show(),
      when: () => SCHLM.I.isOffered(),
    });
  },
  badges: () => [
    {
      id: TotalBadge.Total_Recharge,
      parent: RId.ActArea_3,
      on: [EId.On_RoleAttr_Change],
      when: () => SCHLM.I.isOffered() && SCHLM.I.hasDue(),
    },
  ],
} satisfies Feature;
