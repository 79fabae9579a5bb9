import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { HOMECOMING_KIND } from '#s/m/activy/kinds';
import type { Feature } from '#s/reg/Feature';
import { BackKind } from './ids';
import { PlayerBackN } from './PlayerBackN';

const PAGES = 'p/m/newAct/playerBack/';

/** Returning players. */
export default {
  models() {
    ActKinds.I.add(BackKind.rebate, { page: `${PAGES}HGFL` });
    ActKinds.I.add(HOMECOMING_KIND, { page: `${PAGES}HGJC` });
    ActKinds.I.add(BackKind.meetGift, { arrived: ({ ActId }) => Views.HGJML.checkOpen(ActId) });
  },
  packets: () => PlayerBackN.I,
} satisfies Feature;
