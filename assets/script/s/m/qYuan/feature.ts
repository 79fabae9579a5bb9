import { ClientBattle } from '#m/battle/ClientBattle';
import { MapType } from '#m/cfg/mapKinds';
import { sceneExits } from '#s/com/SceQut';
import type { Feature } from '#s/reg/Feature';
import { QYuanN } from './QYuanN';

/** Luck encounters. */
export default {
  models() {
    ClientBattle.I.topUIChild.push('QYuan');
    sceneExits[MapType.TXQY] = () => QYuanN.I.C2SActLuckLeave();
  },
  packets: () => QYuanN.I,
} satisfies Feature;
