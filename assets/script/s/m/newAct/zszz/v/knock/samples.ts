import { RoleM } from '#m/mgr/RoleM';
import { toAttrLists } from '#m/mgr/RoleMD';
import type { Samples } from '#m/ui/samples';
import type { S2CZSReportNotice, ZSShow } from '#types/proto';
import { KnockTab, ZsAttr, ZsNotice, ZszzTab } from '../../ids';
import { pairingsOf } from '../../pairings';
import { ZszzM } from '../../ZszzM';
import { ZSJCTJ } from '../bet/ZSJCTJ';
import { ZSWYJC } from '../bet/ZSWYJC';
import { ZSYZ } from '../bet/ZSYZ';
import { Zszz } from '../Zszz';
import { ZSDZXX } from './ZSDZXX';

const at = (now: string) => ({ veteran: 1, now });
const upper = at('2025-06-06T20:21');
const lower = at('2025-06-06T20:38:30');
const final = at('2025-06-07T20:48:30');
const watching = { ...upper, tournament: 'watch' };

/** A notice comes once a season, soon after the login. */
function tell(notice: Partial<S2CZSReportNotice>): void {
  ZszzM.I.gReportNotice({ State: 0, Time: 0, PreRank: [], Fin4Rank: [], FinWinner: null, ...notice });
}

const show = (Name: string, Power: number): ZSShow => {
  const { Show_Head: Head, Show_HeadFrame: HeadFrame } = RoleM.I.d;
  return { AreaName: '青云之巅', Name, Power, Head, HeadFrame };
};
const NAMES = ['凌波仙子', '南宫无忌', '云紫烟', '沈月瑶', '楚清歌', '萧寒江'];
const empty = { kind: 'dead', at: 'top "', because: 'nobody is in an empty place' } as const;

export default {
  ZSDZXX: { query: watching, open: () => ZSDZXX.Show(), except: [empty] },
  ZSDZX1: { query: lower, open: () => ZSDZXX.Show(KnockTab.lower) },
  ZSJS: { query: final, open: () => ZSDZXX.Show(KnockTab.finals) },
  ZSMC31: { query: upper, open: () => Zszz.Show(), except: [empty] },
  ZSMC32: { query: lower, open: () => Zszz.Show() },
  ZSMyRt: { query: lower, open: () => Zszz.Show(ZszzTab.records, 1) },
  ZSWYJC: { query: watching, open: () => ZSWYJC.Show() },
  ZSJCTJ: { query: watching, open: () => ZSJCTJ.Show() },
  ZSYZ: {
    query: watching,
    open() {
      const PlayerInfo = [0, 1].map((at) => ({ UserId: 1001 + at, WinNum: 0, PlayerShow: show(NAMES[at], 600_000) }));
      const [pair] = pairingsOf({ RegionId: 10_001, PlayerInfo, Round: [] })[1] ?? [];
      ZSYZ.Show(pair, pair.UserId);
    },
  },
  ZSTTKB: {
    query: { veteran: 1 },
    open: () =>
      tell({
        State: ZsNotice.qualifiers,
        PreRank: NAMES.map((name, at) => ({
          Sort: at + 1,
          UserId: 1001 + at,
          Show: show(name, 600_000 - 70_000 * at),
          Score: 700 - 20 * at,
          Win: 20,
        })),
      }),
  },
  ZSFour: {
    query: { veteran: 1 },
    open: () =>
      tell({
        State: ZsNotice.lastFour,
        Fin4Rank: [0, 2].map((at) => ({
          AuserId: 1001 + at,
          ShowA: show(NAMES[at], 600_000),
          BUserId: 1002 + at,
          ShowB: show(NAMES[at + 1], 480_000),
        })),
      }),
  },
  ZSTTJS: {
    query: { veteran: 1 },
    open() {
      const { A, B } = toAttrLists(RoleM.I.d);
      const names = {
        [ZsAttr.name]: NAMES[0],
        [ZsAttr.area]: '青云之巅',
        [ZsAttr.world]: 'S3',
        [ZsAttr.sect]: '碧落天宫',
      };
      const StrAttr = [...B, ...Object.entries(names).map(([k, v]) => ({ k: Number(k), v }))];
      tell({ State: ZsNotice.winner, FinWinner: { RegionId: 10_001, IntAttr: A, StrAttr } });
    },
  },
} satisfies Samples;
