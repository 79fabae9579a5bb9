import type { Samples } from '#m/ui/samples';
import { RoleTab } from '#s/m/role/ids';
import { RoleUI } from '#s/m/role/v/window/RoleUI';
import { BuffM } from './BuffM';
import { TaletM } from './talent/TaletM';
import { Buff } from './v/buff/Buff';
import { BuffTp } from './v/buff/BuffTp';
import { BufLst } from './v/buff/BufLst';
import { LtXTip } from './v/pages/LtXTip';
import { TalTip } from './v/pages/TalTip';
import { TBtTip } from './v/pages/TBtTip';

const query = { veteran: 1 };
const page = (index: number) => ({ query, open: () => RoleUI.Show(RoleTab.skills, index) });

export default {
  Skill: page(0),
  Magic: page(1),
  Talent: page(2),
  LianTi: page(3),
  TalTip: { query, open: () => TalTip.Show(TaletM.I.talents[0]) },
  TBtTip: { query, open: TBtTip.Show },
  LtXTip: { query, open: LtXTip.Show },
  Buff: { query: { ...query, vip: 3 }, open: Buff.Show },
  BufLst: { query: { ...query, vip: 3 }, open: () => BufLst.Show(BuffM.I.running()) },
  BuffTp: { query, open: () => BuffTp.Show(BuffM.I.running()[0]) },
} satisfies Samples;
