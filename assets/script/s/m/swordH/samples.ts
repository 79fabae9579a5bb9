import type { Samples } from '#m/ui/samples';
import { SwordTab } from './ids';
import { SwordM } from './SwordM';
import { SwAddP } from './v/SwAddP';
import { SwdHSl } from './v/SwdHSl';
import { SwrdCJ } from './v/SwrdCJ';
import { SwrdFJ } from './v/SwrdFJ';
import { SwrdHM } from './v/SwrdHM';
import { SwrdMst } from './v/SwrdMst';
import { SwrdTJ } from './v/SwrdTJ';

const query = { veteran: 1, swords: 1 };
const raised = () => SwordM.I.getTlsByLevelId(1);

export default {
  SwordH: { query, open: () => SwrdHM.Show() },
  SwordHNew: { query: { veteran: 1, swordFloor: 0 }, open: () => SwrdHM.Show() },
  SwdHHC: {
    query,
    open: () => SwrdHM.Show(SwordTab.synthesis),
  },
  SwrdTL: { query, open: () => SwrdHM.Show(SwordTab.catalogue) },
  SwrdJZ: { query, open: () => SwrdHM.Show(SwordTab.formation) },
  SwdHSl: { query, open: () => SwdHSl.Show(1) },
  SwrdTJ: { query, open: () => SwrdTJ.Show() },
  SwrdFJ: { query, open: () => SwrdFJ.Show() },
  SwrdCJ: { query, open: () => SwrdCJ.Show(raised()[0].k) },
  SwrdMst: { query, open: () => SwrdMst.Show() },
  SwAddP: {
    query,
    open: () =>
      SwAddP.Show(
        raised().flatMap(({ k, v }) => SwordM.I.getTlAttr(k, v) ?? []),
        true,
      ),
  },
} satisfies Samples;
