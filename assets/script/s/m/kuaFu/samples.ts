import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { ITEM } from '#table/items';
import { KuaFuTab } from './ids';
import { RFDelg } from './rlcFgt/v/RFDelg';
import { RFRank } from './rlcFgt/v/RFRank';
import { RlcFMD } from './rlcFgt/v/RlcFMD';
import { KuaFu } from './v/KuaFu';
import { OpenBoxTipe } from './v/popups/OpenBoxTipe';
import { ShowPrizePanel } from './v/popups/ShowPrizePanel';

const except = [
  { kind: 'leak' as const, at: 'prefabUses', because: 'strolling rivals load a sheet for each new direction' },
  { kind: 'outside' as const, at: 'nickBox', because: 'the figures of a fight run in from the edge' },
];
const relic = { query: { veteran: 1, now: '2025-06-11T16:21', map: 2450 }, except };
const noon = { query: { veteran: 1, family: 'head', now: '2025-06-11T12:00' }, except };
const layer = { query: { veteran: 1, now: '2025-06-11T13:06', survival: 1, map: 2331 }, except };
const prizes = [ITEM.goldChest, ITEM.pearl, ITEM.goldPill].map((IId) => ({ IId, N: 2 }));
const nothing = () => {};
/** The automatic fights hide the bar of their scene, the one under way for longer than the audit waits. */
const haltOn = (halt: () => void) => () => {
  halt();
  E.I.onE(EId.On_STOP_FIGHT);
};

export default {
  Extrem: { ...noon, open: () => KuaFu.Show() },
  OpenBoxTipe: { ...noon, open: () => OpenBoxTipe.Show('是否消耗一把金钥匙开启宝箱？') },
  ShowPrizePanel: { ...noon, open: () => ShowPrizePanel.Show(prizes, '获得奖励') },
  ExmBat: { ...layer, look: ['ExmBat'], open: haltOn(() => E.I.onE(EId.On_Exit_Jxsc)) },
  RFBat: {
    ...relic,
    except: [...except, { kind: 'dead', at: 'template', because: 'a vacant place has nobody to attack' }],
    look: ['RFBat'],
    open: haltOn(() => E.I.onE(EId.On_Click_Ground, true)),
  },
  RlcFgt: { ...relic, open: () => KuaFu.Show(KuaFuTab.relic) },
  RFRank: { ...relic, open: () => RFRank.Show(1) },
  RFDelg: { ...relic, open: RFDelg.Show },
  RlcFMD: { ...relic, open: () => RlcFMD.Show({ tip: '请选择委托次数', min: 1, max: 3, entrustId: 0 }, nothing) },
} satisfies Samples;
