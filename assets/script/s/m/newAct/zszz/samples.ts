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
/** Between two seasons, with no notice in the way. */
const between = { ...query, now: '2025-06-10T08:30' };

export default {
  Zszz: { query, open: () => Zszz.Show() },
  ZszzZones: { query, open: () => Zszz.Show(ZszzTab.zones) },
  ZszzCalendar: { query, open: () => Zszz.Show(ZszzTab.calendar) },
  ZszzJoin: { query: joining, open: () => Zszz.Show() },
  ZszzBetween: { query: between, open: () => Zszz.Show(ZszzTab.zones) },
  ZSCPRK: { query: between, open: () => ZSCPRK.Show(10_001) },
  ZSJFRk: { query, open: () => ZSJFRk.Show(ZszzM.I.myRegionId) },
  ZSCYRd: {
    query,
    open: () => UIMgr.I.showWinFSmall1({ prefabName: 'p/m/newAct/zszz/com/ZSCYRd', title: '参与奖励' }),
  },
  ZSRdPv: { query, open: () => ZSRdPv.Show() },
  ZSPrize: { query, open: () => ZSPrize.Show() },
  ZSAward: { query: between, open: () => ZSAward.Show() },
  ZSMatch: {
    query,
    open: () => ZSMatch.match(),
    except: [{ kind: 'dead', at: 'ZSTopIt', because: 'nobody stands there yet' }],
  },
  ZSAD: {
    query,
    open: () =>
      ZszzM.I.gReportNotice({ State: ZsNotice.race, Time: 2_000_000_000, PreRank: [], Fin4Rank: [], FinWinner: null }),
  },
} satisfies Samples;
