import { MapID } from '#m/cfg/mapKinds';
import type { Samples } from '#m/ui/samples';
import { ResultPlugs } from '#s/m/result/ResultPlugs';
import { Msg } from '#types/proto';
import { CardKind } from './ids';
import { ReminderCard } from './ReminderCard';
import { BossP } from './v/BossP';
import { BosIpe } from './v/com/BosIpe';
import { CureMb } from './v/com/cure/CureMb';
import { CurInc } from './v/com/cure/CurInc';
import { HRdPre } from './v/com/HRdPre';
import { QukUse } from './v/com/QukUse';
import { Enemy } from './v/records/Enemy';
import { TagRwd } from './v/world/TagRwd';

const query = { veteran: 1 };
const shielded = { veteran: 1, now: '2025-06-02T19:46' };
/** Before the boss comes, so that no fight begins by itself. */
const inScene = { veteran: 1, now: '2025-06-02T19:26', map: MapID.WBos };
const Items = [2, 3, 4].map((IId) => new Msg.ItemData({ IId, N: 500 * IId }));
const nothing = () => {};

export default {
  PBoss: { query, open: () => BossP.Show() },
  VipBoss: { query, open: () => BossP.Show(0, 1) },
  WrdBos: { query: shielded, open: () => BossP.Show(1, 0) },
  ItmDrp: { query, open: () => BossP.Show(5) },
  BossWs: { query: inScene, look: ['BossWs'], open: nothing },
  BosIpe: { query: inScene, open: BosIpe.show },
  CureMb: { query: inScene, open: () => CureMb.Show(false, nothing) },
  TagRwd: { query: inScene, open: TagRwd.Show },
  HRdPre: { query, open: () => HRdPre.Show(['3:2:8000|4:1:2000', '2:2:500', '1:2:20']) },
  CurInc: { query, open: () => CurInc.ShowItems(Items, nothing) },
  QukUse: { query, open: () => QukUse.Show({ itemId: 2, tip: '使用后将增加20体力，是否使用体力丹?' }) },
  Enemy: { query: { ...query, enemies: 1 }, open: Enemy.Show },
  BosRve: { query, open: () => ReminderCard.I.show(2104, nothing, nothing, CardKind.multi) },
  BatRnk: {
    query,
    open() {
      const report = new Msg.S2CPrizeReport({ Data: [128_000, 2, 356_000], Items });
      ResultPlugs.I.panels.bossRank?.({ report, kind: 0, overRound: 0, isSucc: 1 });
    },
  },
} satisfies Samples;
