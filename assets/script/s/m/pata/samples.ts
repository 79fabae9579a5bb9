/*
 * Opens the guide game on the guide layer for a player with progress already made.
 */
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';

export default {
  PataGuide: {
    query: { veteran: 1, forest: 3, floor: 4 },
    open: () => UIMgr.I.showPrefab('p/m/pata/PataGuide', GmMgr.I.guideUI),
  },
} satisfies Samples;
