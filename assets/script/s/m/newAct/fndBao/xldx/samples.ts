import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { DailyTab } from '#s/m/daily/ids';
import { Daily } from '#s/m/daily/v/Daily';
import { Msg } from '#types/proto';
import { XlEvt } from './v/XlEvt';
import { XlFix } from './v/XlFix';

const query = { veteran: 1, dragon: 'returned' };
const big = (prefabName: string) => ({ query, open: () => UIMgr.I.showWindowFrameBig({ prefabName }) });

export default {
  XldxUi: { query, open: () => Daily.Show(DailyTab.board) },
  XlFix: { query, open: () => XlFix.Show(() => {}) },
  XlEvt: { query, open: () => XlEvt.Show(new Msg.SeekDragonEvent({ EventId: 2 })) },
  XldxPr: big('p/m/newAct/fndBao/xldx/xldxPr/XldxPr'),
  XlAdve: big('p/m/newAct/fndBao/xldx/XlAdve'),
  XlRcd: {
    query,
    open: () => UIMgr.I.showWinFSmall1({ prefabName: 'p/m/newAct/fndBao/xldx/XlRcd', title: '事件记录' }),
  },
} satisfies Samples;
