import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { UI_PH } from '#m/ui/UICfg';
import { openBig } from '#s/uts/openBig';
import { autoShowSYS1Op, showSYCity, showSYOpen, showSYS2Op, showSYSJDJ, showSYSJOver, showSYWelc } from './openers';
import { ShenYM } from './ShenYM';
import { SWLvRwd } from './v/position/SWLvRwd';
import { SWRdPv } from './v/position/SWRdPv';
import { SWTip } from './v/position/SWTip';
import { SWTS } from './v/position/SWTS';

const query = { veteran: 1 };
const first = { ...query, domain: 'new' };

/** Enters the domain, and shows a window there. */
export function inside(show: () => void = () => {}): void {
  const listener = {};
  const arrived = () => {
    E.I.remAll(listener);
    setTimeout(show, 800);
  };
  E.I.addE(EId.On_SYMap_EnterCompleted, arrived, listener);
  ShenYM.I.enterShenYu();
}

export default {
  SYWelc: { query, open: () => showSYWelc() },
  SYS1Op: { query: { ...first, now: '2025-06-09T12:00' }, open: () => autoShowSYS1Op() },
  SYS2Op: { query: first, open: () => showSYS2Op() },
  SYOpen: { query: { ...query, now: '2025-06-15T12:00' }, open: () => inside(showSYOpen) },
  SYSJOver: { query: { ...first, now: '2025-06-22T22:30' }, open: () => showSYSJOver() },
  SYCity: { query: first, open: () => inside(showSYCity) },
  SYSJDJ: { query: first, open: () => inside(showSYSJDJ) },
  SYSW: { query, open: () => inside(() => openBig(UI_PH.SYSW)) },
  SWRdPv: { query, open: () => inside(() => SWRdPv.show()) },
  SWLvRwd: { query, open: () => SWLvRwd.Show(2) },
  SWTip: { query, open: () => SWTip.Show() },
  SWTS: { query, open: () => SWTS.Show() },
} satisfies Samples;
