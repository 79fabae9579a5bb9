import { ClientBattle } from '#m/battle/ClientBattle';
import type { Feature } from '#s/reg/Feature';
import { ActComN } from './ActComN';

export default {
  models() {
    ClientBattle.I.topUIChild.push('WinBB');
  },
  packets: () => ActComN.I,
} satisfies Feature;
