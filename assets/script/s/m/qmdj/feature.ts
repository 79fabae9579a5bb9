/*
 * Ties the formations into the game: their message handler, one badge for each row of the
 * formation table, and the route that opens the window.
 */
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { QmdjBadge, QmdjFn } from './ids';
import { QMDJM } from './QMDJM';
import { QMDJN } from './QMDJN';

export default {
  packets: () => [QMDJN.I],
  badges: () => [
    ...QMDJM.I.formations.map((_, index) => ({
      id: QmdjBadge.QMDJ_Base + index + 1,
      parent: RId.QMDJ,
      // Work alone lights no badge while the function is closed.
      when: () => OpenLmtM.isOpen(QmdjFn.formations) && QMDJM.I.hasWork(index),
      on: [EId.On_QMDJ_Data, EId.On_Bag_Item_Change, EId.On_Role_LevelUp],
    })),
  ],
  routes: { [QmdjFn.formations]: () => Views.QMDJ.Show() },
} satisfies Feature;
