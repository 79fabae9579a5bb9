import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { GKRun } from './v/GKRun';
import { GkaPan } from './v/GkaPan';
import { OnHook } from './v/OnHook';

export default {
  GuanKa: { needs: 'game', open: () => GkaPan.Show() },
  OnHook: { needs: 'game', open: OnHook.show },
  GKRun: { needs: 'game', open: GKRun.Show },
  WorldMap: { needs: 'game', open: () => UIMgr.I.showPrefab(UI_PH.WorldMap, GmMgr.I.defaultUI) },
  ChnMap: { needs: 'game', open: () => UIMgr.I.showPrefab('p/m/guanKa/ChnMap', GmMgr.I.topUI) },
} satisfies Samples;
