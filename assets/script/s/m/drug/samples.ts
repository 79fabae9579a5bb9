import type { Samples } from '#m/ui/samples';
import { FVDtl } from '#s/m/xiaDan/v/FVDtl';
import { GodDTP } from '#s/m/xiaDan/v/GodDTP';
import { DrugTab } from './ids';
import { DrugWrap } from './v/DrugWrap';

const query = { veteran: 1 };

export default {
  XiaDan: { query, open: () => DrugWrap.Show() },
  GodDan: { query, open: () => DrugWrap.Show(DrugTab.godPills) },
  GodDTP: { query, open: () => GodDTP.Show() },
  FVDtl: { query, open: () => FVDtl.Show() },
} satisfies Samples;
