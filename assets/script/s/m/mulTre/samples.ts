import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { HdBoM } from '#s/m/hdBook/HdBoM';
import { FLOORS } from './ids';
import { MlTrLt } from './v/MlTrLt';
import { MulTre } from './v/MulTre';

const query = { veteran: 1, collector: 1 };

export default {
  MulTre: { query, open: () => MulTre.Show() },
  MlTrLt: { query, open: () => MlTrLt.Show(FLOORS[0]) },
  MlTrDt: {
    query,
    open: () => UIMgr.I.showWinFSmall1({ prefabName: 'p/m/mulTre/MlTrDt' }, HdBoM.I.gtBookL(FLOORS[0])[0].id),
  },
} satisfies Samples;
