import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { FirstPayFn } from '#s/m/fstPay/ids';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { LobUI } from '#s/m/main/LobUI';
import { RDM } from '#s/m/redDot/RDM';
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
      open() {
        SCHLM.I.isLit = SCHLM.I.hasDue();
        RDM.I.recheck(TotalBadge.Total_Recharge);
        Views.SCHL.show();
      },
      when: () => SCHLM.I.isOffered(),
    });
    E.I.addE(
      EId.On_RoleAttr_Change,
      ({ TotalRechargeState }) => {
        // What comes before the lobby is the login's own data.
        if (TotalRechargeState && LobUI.I) SCHLM.I.isLit = SCHLM.I.hasDue();
      },
      SCHLM.I,
    );
  },
  badges: () => [
    {
      id: TotalBadge.Total_Recharge,
      parent: RId.ActArea_3,
      on: [EId.On_RoleAttr_Change],
      when: () => SCHLM.I.isOffered() && SCHLM.I.isLit,
    },
  ],
} satisfies Feature;
