import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { RushKind, TierTab } from './ids';
import { RushN } from './RushN';

const TIER_TABS = [
  [RushKind.recharge, TierTab.recharge],
  [RushKind.singleRecharge, TierTab.singleRecharge],
  [RushKind.spending, TierTab.spending],
] as const;

export default {
  models() {
    const kinds = ActKinds.I;
    kinds.add(RushKind.rank, { page: 'p/m/xinFCB/CBRkMn' });
    kinds.add(RushKind.wheel, { page: 'p/m/xinFCB/CBTurn' });
    kinds.add(RushKind.offers, { page: 'p/m/xinFCB/CBTeHu' });
    kinds.add(RushKind.gifts, { page: 'p/m/xinFCB/ChBnGf' });
    for (const [kind, tab] of TIER_TABS)
      kinds.add(kind, { page: 'p/m/xinFCB/ChBnRn', init: (page, actId) => Views.ChBnRn.of(page)?.stData(actId, tab) });
  },
  packets: () => RushN.I,
} satisfies Feature;
