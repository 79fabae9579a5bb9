import type { Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import { MapID } from '#m/cfg/mapKinds';
import { GmMgr } from '#m/mgr/GmMgr';
import { createUi } from '#m/ui/createUi';
import type { Samples } from '#m/ui/samples';
import { Now } from '#m/uts/serverClock';
import { LAIR_ITEM } from '#table/bossLairs';
import { Msg } from '#types/proto';
import { showDamageRank } from './damageRank';
import { CardKind } from './ids';
import { ReminderCard } from './ReminderCard';
import { BossP } from './v/BossP';
import { BosIpe } from './v/com/BosIpe';
import { BossHd } from './v/com/BossHd';
import { CureMb } from './v/com/cure/CureMb';
import { CurInc } from './v/com/cure/CurInc';
import { HRdPre } from './v/com/HRdPre';
import { QukUse } from './v/com/QukUse';
import { takeOver } from './v/field/amongRivals';
import { Enemy } from './v/records/Enemy';
import { TagRwd } from './v/world/TagRwd';

const query = { veteran: 1 };
const shielded = { veteran: 1, now: '2025-06-02T18:36' };
/** Before the boss comes, so that no fight begins by itself. */
const inScene = {
  query: { veteran: 1, now: '2025-06-02T18:16', map: MapID.WBos },
  except: [
    { kind: 'leak' as const, at: 'prefabUses', because: 'strolling rivals load a sheet for each new direction' },
  ],
};
/** Made on opening, because the message types arrive after this module. */
const items = () => [2, 3, 4].map((IId) => new Msg.ItemData({ IId, N: 500 * IId }));
/** From any page the boss home can be entered. */
const except = [{ kind: 'outside' as const, at: 'nickBox', because: 'the figures of a fight run in from the edge' }];
const nothing = () => {};

export default {
  PBoss: { query, except, open: () => BossP.Show() },
  VipBoss: { query, except, open: () => BossP.Show(0, 1) },
  WrdBos: { query: shielded, except, open: () => BossP.Show(1, 0) },
  ItmDrp: { query, except, open: () => BossP.Show(5) },
  BossWs: {
    ...inScene,
    look: ['BossWs'],
    open: nothing,
  },
  BossWsFight: {
    query: { ...shielded, map: MapID.WBos },
    look: ['BossWs'],
    open: takeOver,
    except: [
      { kind: 'outside', at: 'nickBox', because: 'figures of the fight that the head starts run in from the edge' },
    ],
  },
  BosIpe: { ...inScene, open: BosIpe.show },
  CureMb: { ...inScene, open: () => CureMb.Show(false, nothing) },
  TagRwd: { ...inScene, open: TagRwd.Show },
  HRdPre: { query, open: () => HRdPre.Show(['3:2:8000|4:1:2000', '2:2:500', '1:2:20']) },
  CurInc: { query, open: () => CurInc.ShowItems(items(), nothing) },
  QukUse: {
    query,
    open: () => QukUse.Show({ itemId: LAIR_ITEM.staminaPill, tip: '使用后将增加20体力，是否使用体力丹?' }),
  },
  Enemy: { query: { ...query, enemies: 1 }, open: Enemy.Show },
  BosRve: { query, look: ['BosRve'], open: () => ReminderCard.I.show(2104, nothing, nothing, CardKind.multi) },
  BossHd: {
    query,
    open() {
      const row = { Id: 1, BossId: 2104, ShowLabel: '3转' } as Row<'Cfg_Boss_Multi_Data'>;
      const callFunc = (node: Node) => {
        const head = node.need('', BossHd);
        head.setD(row, false);
        head.clkBak = () => head.slt();
        head.fgting();
        head.sLeftT(Now() + 600);
      };
      createUi({ prefabName: 'p/m/boss/com/BossHd', parent: GmMgr.I.topUI, callFunc });
    },
  },
  BatRnk: {
    query,
    open() {
      showDamageRank(new Msg.S2CPrizeReport({ Data: [128_000, 2, 356_000], Items: items() }));
    },
  },
} satisfies Samples;
