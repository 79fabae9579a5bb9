import type { Samples } from '#m/ui/samples';
import { MechaPage, MechaTab } from './ids';
import { CreSel } from './v/CreSel';
import { YJCrUp } from './v/YJCrUp';
import { YJEqSl } from './v/YJEqSl';
import { YJPan } from './v/YJPan';

const query = { veteran: 1, mecha: 2 };

export default {
  YJPan: { query, open: () => YJPan.Show() },
  YJPanNew: { query: { veteran: 1 }, open: () => YJPan.Show() },
  YJSuit: { query, open: () => YJPan.Show(MechaTab.mecha, MechaPage.suits) },
  YJCore: { query, open: () => YJPan.Show(MechaTab.mecha, MechaPage.cores) },
  YJZhuJ: { query: { ...query, dressed: 1 }, open: () => YJPan.Show(MechaTab.casting) },
  YJBH: { query, open: () => YJPan.Show(MechaTab.soldierSouls) },
  YJBW: { query, open: () => YJPan.Show(MechaTab.guard) },
  YJEqSl: { query, open: () => YJEqSl.Show(1) },
  CreSel: { query, open: () => CreSel.Show() },
  YJCrUp: { query, open: () => YJCrUp.Show(2) },
} satisfies Samples;
