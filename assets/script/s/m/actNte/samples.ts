import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { DailyTab } from '#s/m/daily/ids';
import { Daily } from '#s/m/daily/v/Daily';
import { ActPsh } from './v/lobby/ActPsh';

export default {
  ActNtP: { open: () => Daily.Show(DailyTab.calendar), query: { level: 33, now: '2025-06-11T15:10' } },
  ActNIn: { open() {}, look: ['ActNIn'], query: { veteran: 1, now: '2025-06-11T14:50' } },
  ActPsh: {
    query: { veteran: 1 },
    open: () =>
      UIMgr.I.createUi({
        prefabName: 'p/m/actNte/ActPsh',
        parent: GmMgr.I.topUI,
        callFunc: (node) => node.need('', ActPsh).upUi(rowsOf(Config.I.Cfg_Active_Data)[0]),
      }),
  },
} satisfies Samples;
