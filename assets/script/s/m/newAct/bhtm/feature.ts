import { ActKinds } from '#s/m/activy/ActKinds';
import { hangBadge } from '#s/m/activy/hangBadge';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { BHTmM } from './BHTmM';
import { BHTmN } from './BHTmN';
import { RUINS_KIND } from './ids';

/** Ruins (上古遗迹). */
export default {
  models: () =>
    ActKinds.I.add(RUINS_KIND, {
      page: 'p/m/newAct/bhtm/BHTM',
      arrived: ({ ActId }) => hangBadge(BHTmM.I.gTempBagRedId(), RId.ActBase + ActId),
    }),
  packets: () => BHTmN.I,
} satisfies Feature;
