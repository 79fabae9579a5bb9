import { Link } from '#m/mgr/Link';
import type { Samples } from '#m/ui/samples';
import { ProvincesFn } from './ids';
import { JZM } from './JZM';
import { ZJZFIT } from './v/ZJZFIT';
import { ZZSTRd } from './v/ZZSTRd';

const query = { veteran: 1, provinces: 'last' };
const open = () => Link.I.To(ProvincesFn.war);

export default {
  ZZJZ: { query, open },
  ZJZFIT: { query, open: () => ZJZFIT.Show(1, 0) },
  ZZSTRd: { query, open: () => ZZSTRd.Show(JZM.I.gStageDta(1)[2]) },
  ZZJZReset: { query: { veteran: 1, now: '2025-06-08T22:30' }, open },
} satisfies Samples;
