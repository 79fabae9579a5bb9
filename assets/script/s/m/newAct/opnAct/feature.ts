import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { OpeningKind } from './kinds';
import { OpnActN } from './OpnActN';

const PAGES = {
  [OpeningKind.oneRecharge]: 'p/m/newAct/opnAct/oneRcg/OneRcg',
  [OpeningKind.dailyRecharge]: 'p/m/newAct/opnAct/dyToRg/DyToRg',
  [OpeningKind.loginGift]: 'p/m/newAct/opnAct/lgGift/LgGift',
  [OpeningKind.fightPower]: 'p/m/newAct/opnAct/batMan/BatMan',
};

/** Opening activities. */
export default {
  models() {
    for (const [kind, page] of Object.entries(PAGES)) ActKinds.I.add(Number(kind), { page });
  },
  packets: () => OpnActN.I,
} satisfies Feature;
