import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { WheelKind } from './kinds';
import { LcTurnN } from './LcTurnN';

const PAGES = { [WheelKind.pool]: 'XcTurnP', [WheelKind.invest]: 'TZJHP', [WheelKind.lucky]: 'LcTurnP' };

/** Wheels and investment plans. */
export default {
  models() {
    for (const [kind, page] of Object.entries(PAGES)) ActKinds.I.add(Number(kind), { page: `p/m/newAct/zxsy/${page}` });
  },
  packets: () => LcTurnN.I,
} satisfies Feature;
