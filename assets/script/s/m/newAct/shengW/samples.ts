import type { Samples } from '#m/ui/samples';
import { RelicTab } from './ids';
import { ShengWM } from './ShengWM';
import { SHAwak } from './v/SHAwak';
import { SHGM } from './v/SHGM';
import { ShengW } from './v/ShengW';
import { SWFenJ } from './v/SWFenJ';
import { SWMBag } from './v/SWMBag';
import { SWSkil } from './v/SWSkil';

const query = { veteran: 1, relics: 1 };
const markOf = (id: number) => ShengWM.I.getData(id)!;

export default {
  ShengW: { query, open: () => ShengW.Show() },
  ShengWNew: { query: { veteran: 1 }, open: () => ShengW.Show(1) },
  SWBag: { query, open: () => SWMBag.Show() },
  SWUps: { query, open: () => SWMBag.Show(RelicTab.starUp, 1) },
  SWFenJ: { query, open: () => SWFenJ.Show() },
  SHAwak: { query, open: () => SHAwak.Show(markOf(1)) },
  SHAwakTop: { query, open: () => SHAwak.Show(markOf(2)) },
  SHGM: { query, open: () => SHGM.Show(markOf(1).ShengHenSuit, 1) },
  SWSkil: { query, open: () => SWSkil.Show(1, 1) },
} satisfies Samples;
