import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { ActM } from '#s/m/activy/ActM';
import { openActivity } from '#s/m/activy/EntranceByType';
import type { Feature } from '#s/reg/Feature';
import { MarriageAct, MarriageKind } from './ids';

const PAGES = 'p/m/newAct/mayAct/';

/** Marriage season. */
export default {
  models() {
    const kinds = ActKinds.I;
    // One of its activities hands over its own id.
    kinds.add(MarriageKind.season, { open: (_actId, inside) => Views.MayAct.Show(Number(inside)) });
    kinds.add(MarriageKind.recharges, { page: `${PAGES}mayTsk/MayTsk` });
    kinds.add(MarriageKind.goodMatch, { page: `${PAGES}gdMary/GdMary` });
    kinds.byId[MarriageAct.rings] = {
      page: `${PAGES}maryGf/MaryGf`,
      open: () => openActivity(ActM.I().containersOf(MarriageAct.rings)[0] ?? 0, MarriageAct.rings),
    };
  },
} satisfies Feature;
