import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { ZsNotice, ZszzTab } from './ids';
import { ZSAward } from './v/ZSAward';
import { ZSCPRK } from './v/ZSCPRK';
import { ZSJFRk } from './v/ZSJFRk';
import { ZSMatch } from './v/ZSMatch';
import { ZSPrize } from './v/ZSPrize';
import { ZSRdPv } from './v/ZSRdPv';
import { Zszz } from './v/Zszz';
import { ZszzM } from './ZszzM';

const query = { veteran: 1 };
const joining = { ...query, now: '2025-06-02T09:00' };
const over = { ...query, now: '2025-06-08T12:00' };

export default {
  Zszz: { query, open: () => Zszz.Show() },
  ZszzZones: { query, open: () => Zszz.Show(ZszzTab.zones) },
  ZszzCalendar: { query, open: () => Zszz.Show(ZszzTab.calendar) },
  ZszzJoin: { query: joining, open: () => Zszz.Show() },
  ZszzOver: { query: over, open: () => Zszz.Show(ZszzTab.zones) },
  ZSCPRK: { query: over, open: () => ZSCPRK.Show(10_001) },
  ZSJFRk: { query, open: () => ZSJFRk.Show(ZszzM.I.myRegionId) },
  ZSCYRd: {
    query,
    open: () => UIMgr.I.showWinFSmall1({ prefabName: 'p/m/newAct/zszz/com/ZSCYRd', title: '参与奖励' }),
  },
  ZSRdPv: { query, open: () => ZSRdPv.Show() },
  ZSPrize: { query, open: () => ZSPrize.Show() },
  ZSAward: { query: over, open: () => ZSAward.Show() },
  ZSMatch: { query, open: () => ZSMatch.match() },
  ZSAD: {
    query,
    open: () =>
      ZszzM.I.gReportNotice({ State: ZsNotice.race, Time: 2_000_000_000, PreRank: [], Fin4Rank: [], FinWinner: null }),
  },
} satisfies Samples;
