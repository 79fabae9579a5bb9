import { MapID } from '#m/cfg/mapKinds';
import type { Samples, Unopened } from '#m/ui/samples';
import { Msg } from '#types/proto';
import { BossP } from '../v/BossP';
import { AMONG_RIVALS, takeOver } from '../v/field/amongRivals';
import { TTBOvr } from '../v/ttBoss/bar/TTBOvr';
import { TTBosR } from '../v/ttBoss/rank/TTBosR';

const inside = { query: { veteran: 1, now: '2025-06-02T20:02', map: MapID.TTBoss }, except: AMONG_RIVALS };
const report = { Stage: 1, MyNum: 128_400, FirstTotalNum: 961_000, MyTotalNum: 356_200, MyRank: 2 };

export default {
  TTBoss: { query: { veteran: 1, now: '2025-06-02T20:02' }, except: AMONG_RIVALS, open: () => BossP.Show(3) },
  TTBBat: { ...inside, look: ['TTBBat'], open: takeOver },
  TTBosR: { ...inside, open: () => TTBosR.Show() },
  TTBOvr: { ...inside, open: () => TTBOvr.Show(new Msg.S2CTtBossFightEndReport(report)) },
} satisfies Samples;

export const unopened: Unopened = {
  'p/m/boss/ttBoss/TTBBat': 'its automatic fights hide it; lands.test.ts plays it',
};
