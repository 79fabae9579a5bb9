import { ClientBattle } from '#m/battle/ClientBattle';
import type { Feature } from '#s/reg/Feature';
import { QYuanN } from './QYuanN';

/** Luck encounters. */
export default {
  models() {
    ClientBattle.I.topUIChild.push('QYuan');
  },
  packets: () => QYuanN.I,
} satisfies Feature;
