import type { Samples } from '#m/ui/samples';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { HdBoM } from './HdBoM';
import { CardClass } from './ids';

const query = { veteran: 1, collector: 1 };

export default {
  HdBook: { query, open: () => UIMgr.I.showWindowFrameBig({ prefabName: UI_PH.HdBook }, 0) },
  HbBkDt: {
    query,
    open: () =>
      UIMgr.I.showWinFSmall1(
        { prefabName: 'p/m/hdBook/HbBkDt' },
        HdBoM.I.gtBookL(CardClass.spirits).find(({ act }) => act),
      ),
  },
} satisfies Samples;
