import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { HdBoM } from '#s/m/hdBook/HdBoM';
import { CardClass } from '#s/m/hdBook/ids';
import { MlTrLt } from './v/MlTrLt';
import { MulTre } from './v/MulTre';

const query = { veteran: 1, collector: 1 };

export default {
  MulTre: { query, open: () => MulTre.Show() },
  MlTrLt: { query, open: () => MlTrLt.Show(CardClass.firstFloor) },
  MlTrDt: {
    query,
    open: () =>
      UIMgr.I.showWinFSmall1({ prefabName: 'p/m/mulTre/MlTrDt' }, HdBoM.I.gtBookL(CardClass.firstFloor)[0].id),
  },
} satisfies Samples;
