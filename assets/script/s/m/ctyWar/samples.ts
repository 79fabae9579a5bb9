import { Config } from '#m/cfg/Config';
import type { Samples } from '#m/ui/samples';
import { KuaFuTab } from '#s/m/kuaFu/ids';
import { KuaFu } from '#s/m/kuaFu/v/KuaFu';
import { Msg } from '#types/proto';
import { CWLayerNumb } from './ids';
import { CWDfRk } from './v/CWDfRk';
import { CWDnMr } from './v/CWDnMr';
import { CtyWDt } from './v/war/CtyWDt';
import { CWNte } from './v/war/CWNte';
import { CWRdPv } from './v/war/CWRdPv';
import { CWTip } from './v/war/CWTip';

const except = [
  { kind: 'leak' as const, at: 'prefabUses', because: 'strolling rivals load a sheet for each new direction' },
  { kind: 'outside' as const, at: 'nickBox', because: 'the figures of a fight run in from the edge' },
];
const query = { veteran: 1, family: 'head', now: '2025-06-11T12:00' };
const result = { FamilyId: 'f1', FamilyWorld: 'S1', FamilyName: '听雨楼', CityName: '雁门关' };
const list = ['S1.听雨楼', 'S2.凌霄阁'].map((name) => ({ lab: '宣战家族:', name }));

export default {
  CtyWar: { query, except, open: () => KuaFu.Show(KuaFuTab.cityWar) },
  CWDfRk: { query, open: CWDfRk.Show },
  CWDnMr: { query, open: () => CWDnMr.Show(CWLayerNumb.LAYER2) },
  CWRdPv: { query, open: () => CWRdPv.Show(Config.I.Cfg_CityWarLayer, '所有奖励均在当日活动活动后邮件形式发放') },
  CtyWDt: { query, open: () => CtyWDt.Show({ name: '雁门关', desc: Config.I.Cfg_CityWarLayer[1]?.Desc ?? '', list }) },
  CWTip: { query, open: () => CWTip.Show('你被S2.凌霄阁的逍遥真人击败了') },
  CWNte: { query, open: () => CWNte.Show((notice) => notice.setData(new Msg.S2CCityWarWinner(result), '20:45')) },
  CWBat: { query: { ...query, now: '2025-06-07T20:31', map: 2551 }, except, look: ['CWBat'], open: () => {} },
} satisfies Samples;
