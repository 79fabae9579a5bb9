import { ActKinds } from '#s/m/activy/ActKinds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { BHTmN } from './BHTmN';
import { RUINS_KIND, RuinsBadge } from './ids';

/** Ruins (上古遗迹). */
export default {
  models: () => ActKinds.I.add(RUINS_KIND, { page: 'p/m/newAct/bhtm/BHTM' }),
  packets: () => BHTmN.I,
  badges: () => [{ id: RuinsBadge.Ruins_Store, parent: RId.ActBase + RUINS_KIND }],
} satisfies Feature;
