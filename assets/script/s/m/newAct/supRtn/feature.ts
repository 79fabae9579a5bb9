import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import { RDM } from '#s/m/redDot/RDM';
import type { Badge } from '#s/m/redDot/RedLgc';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { RebateActId, RebateBadge } from './ids';

const { Rebate1, Rebate2, Rebate3, RebateSup, RebateSup2 } = RebateActId;

/** For a tab with several activities. */
const tabBadge = (id: number, actIds: number[]): Badge => ({
  id,
  on: [EId.On_RedDot_Activity, EId.On_ActivityTimeChange],
  when: () => actIds.some((actId) => RDM.I.isRed(RId.ActBase + actId)),
});

/** Rebates. */
export default {
  models() {
    ActKinds.I.add(OpeningKind.rebates, { open: (_actId, inside) => Views.SupRtn.Show(Number(inside)) });
  },
  badges: () => [
    tabBadge(RebateBadge.Rebates, [Rebate1, Rebate2, Rebate3]),
    tabBadge(RId.LC_Sup, [RebateSup, RebateSup2]),
  ],
} satisfies Feature;
