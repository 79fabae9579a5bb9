import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { ActM } from '#s/m/activy/ActM';
import { openActivity } from '#s/m/activy/EntranceByType';
import { ENTRANCE_KIND } from '#s/m/activy/kinds';
import { CASH_KIND, CashType } from './ids';
import { LHBM } from './LHBM';
import { LHBN } from './LHBN';
import { Lhb } from './v/lhb/Lhb';
import { LhbDep } from './v/lhb/LhbDep';
import { LhbDOK } from './v/lhb/LhbDOK';
import { LhbDRd } from './v/lhb/LhbDRd';
import { QQRedPkg } from './v/redBag/QQRedPkg';

const query = { veteran: 1, cash: 1, kitLogin: '{"ext":{"channel_name":"qq"}}' };

const followActivity = () => ActM.I().getTypeActivitys(ENTRANCE_KIND.follow)[0];

/** The popups stand on the data that the window asks for. */
const withData = (open: () => void) => ({
  query,
  open() {
    const listener = {};
    const once = () => {
      E.I.remAll(listener);
      open();
    };
    E.I.addE(EId.On_S2CCpsRPPlayerData, once, listener);
    LHBN.I.cfgInfo();
  },
});

export default {
  LhbJon: { query: { veteran: 1 }, open: () => Lhb.Show() },
  LhbInf: { query, open: () => openActivity(CASH_KIND) },
  LhbDep: withData(() => LhbDep.show(LHBM.I.gCurrUid())),
  LhbDRd: withData(() => LhbDRd.show()),
  LhbDOK: { query, open: () => LhbDOK.show(2, CashType.jade, '10仙玉', 1, 1280) },
  RedPkgBtn: { query, open() {}, look: ['RedPkgBtn'] },
  DYXXBtn: {
    query: { veteran: 1, kitLogin: '{"ext":{"channel_name":"vesk","veskNews":1}}' },
    open() {},
    look: ['DYXXBtn'],
  },
  QQRedPkg: { query, open: () => QQRedPkg.Show() },
  DYXX: { query, open: () => UIMgr.I.showPrefab('p/m/pt/vesk/DYXX', GmMgr.I.topUI) },
  Gzhl1: { query: { veteran: 1, kitLogin: '{"focus":1}' }, open: () => openActivity(followActivity()) },
  LiveTasks: {
    query: { ...query, live: 1 },
    except: [{ kind: 'dead', at: 'node_task', because: 'only a mini-game platform lists and pays the tasks' }],
    open() {
      const titles = ['进入直播间', '观看直播5分钟', '观看直播30分钟'];
      E.I.onE(
        EId.On_LiveStreaming_TaskBack,
        titles.map((title, at) => ({ id: at + 1, title, status: 3 - at })),
      );
      openActivity(ENTRANCE_KIND.liveTasks);
    },
  },
} satisfies Samples;
