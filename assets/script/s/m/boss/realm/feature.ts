import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { BossFn } from '../ids';
import { BosFbnM } from './BosFbnM';
import { BosFbnN } from './BosFbnN';
import { layerBadge, MOST_LAYERS } from './ids';

/** Secret realm. */
export default {
  models() {
    LobbyPlugs.I.fights[BATTLE_TYPE.Boss_Jd_PVE] = () => ({
      timeJumpStamp: BosFbnM.I.hSltInfo?.BossLockBloodTime ?? 0,
    });
  },
  packets: () => [BosFbnN.I],
  badges: () => [
    { id: RId.Red_BOSS_MJ, parent: RId.Boss_CrLabel },
    { id: BosFbnM.I.warehouse?.RedId ?? 0, parent: RId.Red_BOSS_MJ },
    ...Array.from({ length: MOST_LAYERS }, (_, index) => ({
      id: layerBadge(index + 1),
      parent: RId.Red_BOSS_MJ,
      when: () => BosFbnM.I.bossesOf(index + 1).some((boss) => BosFbnM.I.calls(boss)) && OpenLmtM.isOpen(BossFn.realm),
      on: [EId.On_MiJingBossInfo, EId.On_MiJingFocus, RoleM.I.getAttrEId('Level')],
    })),
  ],
} satisfies Feature;
