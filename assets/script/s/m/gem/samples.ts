import type { Samples } from '#m/ui/samples';
import { OWN, TaskKind, TipType } from './ids';
import { AlaTip } from './v/AlaTip';
import { ElfTip } from './v/ElfTip';
import { GemTip } from './v/GemTip';
import { GemTp2 } from './v/GemTp2';
import { GetPow } from './v/GetPow';
import { QiYuan } from './v/QiYuan';
import { ShengDeng } from './v/ShengDeng';
import { SthTip } from './v/SthTip';

const query = { veteran: 1, lamp: 'lit', cup: 'active' };
const SOMEBODY = 7;

export default {
  ShengDeng: { query, open: ShengDeng.Show },
  QiYuan: { query, open: QiYuan.Show },
  QiYuanRunning: { query: { ...query, lamp: 'wishing' }, open: QiYuan.Show },
  SthTip: { query, open: () => SthTip.Show(4) },
  GetPow: { query, open: () => GetPow.Show(4) },
  AlaTip: { query, open: () => AlaTip.Show(SOMEBODY) },
  PiXiu: { query, open: () => GemTip.Show(TaskKind.pixiu, OWN) },
  Amulet: { query, open: () => GemTip.Show(TaskKind.amulet, SOMEBODY) },
  Cup: { query, open: () => GemTp2.Show(TipType.cup) },
  Guard: { query, open: () => GemTp2.Show(TipType.guard) },
  ElfTip: { query: { veteran: 1, guard: 'expired' }, open: () => ElfTip.Show(true) },
} satisfies Samples;
