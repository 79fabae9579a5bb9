import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { RechargeAct, RechargeKind } from './kinds';
import { SmlRcgN } from './SmlRcgN';

const TABS: number[] = [RechargeAct.turntable, RechargeAct.dailyReturns, RechargeAct.spendGifts];

/** Recharge turntable and daily returns. */
export default {
  models() {
    ActKinds.I.add(RechargeKind.turntable, {
      open: (_actId, extra) => Views.SmlRcg.Show(Math.max(0, TABS.indexOf(Number(extra)))),
    });
    ActKinds.I.add(RechargeKind.gearDraw, { page: 'p/m/newAct/smlRcg/RcgGearTurn' });
  },
  packets: () => SmlRcgN.I,
} satisfies Feature;
