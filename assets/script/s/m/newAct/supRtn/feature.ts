import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { RebateActId } from './SupM';

const SUPER_RETURNS = [RebateActId.RebateSup, RebateActId.RebateSup2];

/** Rebates. */
export default {
  models() {
    ActKinds.I.add(OpeningKind.rebates, { open: (_actId, inside) => Views.SupRtn.Show(Number(inside)) });
  },
  badges: () => [
    {
      id: RId.LC_Sup,
      on: [EId.On_RedDot_Activity, EId.On_ActivityTimeChange],
      when: () => SUPER_RETURNS.some((actId) => RDM.I.isRed(RId.ActBase + actId)),
    },
  ],
} satisfies Feature;
