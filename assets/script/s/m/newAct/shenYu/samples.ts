import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { openBig } from '#s/uts/openBig';
import { Msg } from '#types/proto';
import { DOMAIN_ITEM, DomainBuff, ReportKind } from './ids';
import { blockOf } from './main/domainMap';
import {
  DOMAIN_VIEW,
  showAltrLv,
  showSYAltr,
  showSYBuffs,
  showSYCity,
  showSYOpen,
  showSYRept,
  showSYS2Op,
  showSYSJDJ,
  showSYSTXX,
  showSYWelc,
} from './openers';
import { showSYRtDt } from './reportDetail';
import { ShenYM } from './ShenYM';
import { ShenYN } from './ShenYN';
import { GridType, OperType } from './SYConfig';
import { SYNote } from './v/altar/SYNote';
import { SYGXZD } from './v/beast/SYGXZD';
import { SYHmRk } from './v/beast/SYHmRk';
import { SYGuidP } from './v/book/SYGuidP';
import { SYZYZC } from './v/city/SYZYZC';
import { SWLvRwd } from './v/position/SWLvRwd';
import { SWRdPv } from './v/position/SWRdPv';
import { SWTip } from './v/position/SWTip';
import { SWTS } from './v/position/SWTS';
import { SYRankP } from './v/rank/SYRankP';

const query = { veteran: 1 };
const inner = { ...query, now: '2025-06-15T12:00' };
const first = { ...query, domain: 'new' };

/** The one nearest to the veteran's own cell, which is his camp's. */
const ALTAR = blockOf({ x: 24, y: 42 });
/** Nobody's, beside his camp's land: one for his position, and one beyond it. */
const FREE_ALTAR = blockOf({ x: 13, y: 41 });
const HIGH_ALTAR = blockOf({ x: 16, y: 34 });

function withReports(show: () => void): void {
  const kinds: [kind: ReportKind, title: string, content: string][] = [
    [ReportKind.altar, '凡阶神坛', '凡阶神坛'],
    [ReportKind.reward, '', `{"modelId":${DOMAIN_ITEM.essence},"num":120}`],
    [ReportKind.eliteKill, '', `{"modelId":${DOMAIN_ITEM.chest},"num":2}`],
  ];
  ShenYM.I.reports.updateReports(
    kinds.map(([ReportTplId, title, content], at) => {
      const texts = { TitleParams: [title], ContentParams: [content], RightButtonParams: [String(ALTAR)] };
      return new Msg.SZReport({ ReportId: at + 1, ReportTplId, ReportTime: ShenYM.I.getSYServerTime() - at, ...texts });
    }),
  );
  show();
}

function withBuffs(show: () => void): void {
  const ExpireTime = ShenYM.I.getSYServerTime() + 1800;
  const held = [DomainBuff.tireless, DomainBuff.horn, DomainBuff.swift, DomainBuff.thrifty];
  for (const BuffId of held) ShenYM.I.buffs.setSZBuff(new Msg.SZBuff({ BuffId, ExpireTime }));
  show();
}

/** Enters the domain, and shows a window there. */
export function inside(show: () => void = () => {}): void {
  if (ShenYM.I.isShow) {
    show();
    return;
  }
  const listener = {};
  const arrived = () => {
    E.I.remAll(listener);
    show();
  };
  E.I.addE(EId.On_SYMap_EnterCompleted, arrived, listener);
  ShenYM.I.enterShenYu();
}

const OTHERS_ACT = 'what others do meanwhile is asked for at an opening';

export default {
  SYWelc: { query, open: () => showSYWelc() },
  // By itself it comes once in a season, as the last one does.
  SYS1Op: {
    query: { ...query, now: '2025-06-09T12:00' },
    open: () => UIMgr.I.showPrefab(DOMAIN_VIEW.preview, GmMgr.I.topUI),
  },
  SYS2Op: { look: ['SYS2Op'], query: first, open: () => showSYS2Op(true) },
  SYOpen: {
    look: ['SYOpen'],
    query: inner,
    open: () =>
      inside(() => {
        ShenYM.I.marks.load([]);
        showSYOpen();
      }),
  },
  SYSJOver: {
    query: { ...first, now: '2025-06-22T12:00' },
    open: () => UIMgr.I.showPrefab(DOMAIN_VIEW.seasonEnd, GmMgr.I.topUI),
  },
  SYCity: { look: ['SYCity'], query: first, open: () => inside(showSYCity) },
  SYSJDJ: { look: ['SYSJDJ'], query: first, open: () => inside(showSYSJDJ) },
  SYSW: { look: ['SYSW'], query, open: () => inside(() => openBig(UI_PH.SYSW)) },
  SWRdPv: { look: ['SWRdPv'], query, open: () => inside(() => SWRdPv.show()) },
  SWLvRwd: { query, open: () => SWLvRwd.Show(2) },
  SWTip: { query, open: () => SWTip.Show() },
  SWTS: { query, open: () => SWTS.Show() },
  SYAltr: {
    look: ['SYAltr'],
    query,
    open: () => inside(() => showSYAltr(FREE_ALTAR, GridType.Altar_1, OperType.Capture)),
  },
  SYAltrBeyond: {
    look: ['SYAltr'],
    query,
    open: () => inside(() => showSYAltr(HIGH_ALTAR, GridType.Altar_5, OperType.Capture)),
  },
  AltrLv: { look: ['AltrLv'], query, open: () => inside(() => showAltrLv(FREE_ALTAR, GridType.Altar_1)) },
  SYSTMain: { look: ['SYSTMain'], query, open: () => inside(() => showSYSTXX(0)) },
  SYSTReward: {
    look: ['SYSTReward'],
    query,
    open: () => inside(() => showSYSTXX(1)),
    except: [{ kind: 'dead', at: 'SYSTReward/page/btn', because: 'it stays while there is nothing to claim' }],
  },
  SYNote: { query, open: () => SYNote.Show(GridType.Altar_1) },
  SYPdDt: {
    look: ['SYPdDt'],
    query,
    // The controls open it, which may come after the map.
    open: () => inside(() => setTimeout(() => ShenYN.I.c_C2JSZMineInfo(1), 500)),
  },
  SYGXZD: { look: ['SYGXZD'], query, open: () => inside(() => SYGXZD.Show(0)) },
  SYSHSS: {
    look: ['SYSHSS'],
    query: inner,
    open: () => inside(() => SYGXZD.Show(2)),
    except: [{ kind: 'stale', at: 'progress/Label', because: OTHERS_ACT }],
  },
  SYHmRk: { look: ['SYHmRk'], query: inner, open: () => inside(() => SYHmRk.Show()) },
  SYRept: {
    look: ['SYRept'],
    query,
    open: () => inside(() => withReports(() => showSYRept())),
    except: [{ kind: 'stale', at: 'content/template/Label', because: 'each opening of the sample brings new reports' }],
  },
  SYRtDt: { look: ['SYRtDt'], query, open: () => inside(() => withReports(() => showSYRtDt(1))) },
  SYZYZC: {
    look: ['SYZYZC'],
    query,
    open: () => inside(() => SYZYZC.Show()),
    except: [{ kind: 'stale', at: '/1036', because: OTHERS_ACT }],
  },
  SYRankP: { look: ['SYRankP'], query, open: () => inside(() => SYRankP.Show()) },
  SYRankPOver: {
    look: ['SYRankP'],
    query: { ...query, now: '2025-06-21T22:30' },
    open: () => inside(() => SYRankP.Show()),
  },
  SYGuidP: { look: ['SYGuidP'], query, open: () => inside(() => SYGuidP.Show()) },
  SYBFLs: { look: ['SYBFLs'], query, open: () => inside(() => withBuffs(() => showSYBuffs())) },
} satisfies Samples;
