import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import type { Feature } from '#s/reg/Feature';

/** Daily recharges. */
export default {
  models() {
    ActKinds.I.add(OpeningKind.dayFirst, { open: (actId) => Views.DayFRg.Show(actId) });
    ActKinds.I.add(OpeningKind.dayTiers, { page: 'p/m/newAct/dayFRg/DayRrg' });
    // Their entrances go once all is claimed, and must know that from the login on.
    ActKinds.I.add([OpeningKind.dayFirst, OpeningKind.dayTiers], {
      arrived: ({ ActId }) => CountActTaskN.I.C2SGetActTask(ActId),
    });
  },
} satisfies Feature;
