import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { RechargeAct, RechargeBadge, RechargeKind } from './kinds';
import { SmlRcgM } from './SmlRcgM';
import { SmlRcgN } from './SmlRcgN';

const TABS: unknown[] = [RechargeAct.turntable, RechargeAct.dailyReturns, RechargeAct.spendGifts];

/** Recharge turntable and daily returns. */
export default {
  models() {
    ActKinds.I.add(RechargeKind.turntable, {
      open: (_actId, extra) => Views.SmlRcg.Show(Math.max(0, TABS.indexOf(extra))),
    });
    ActKinds.I.add(RechargeKind.gearDraw, { page: 'p/m/newAct/smlRcg/RcgGearTurn' });
  },
  packets: () => SmlRcgN.I,
  badges: () => [
    {
      id: RechargeBadge.Recharge_Turntable,
      when: () => (SmlRcgM.I.ActRecTurInfo?.Times ?? 0) > 0 || SmlRcgM.I.getTurnRedState(),
      on: [EId.On_S2CGetActRechargeTurntabInfo],
    },
  ],
} satisfies Feature;
