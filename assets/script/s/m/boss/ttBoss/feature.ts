import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { ActComM } from '#s/com/actCom/ActComM';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { BossFn } from '../ids';
import { SKY_ACT, SkyStage } from './ids';
import { TTBossM } from './TTBossM';
import { TTBossN } from './TTBossN';

/** Sky tower. */
export default {
  models() {
    CTeamM.I.scenes[BossFn.skyTower] = { name: '通天Boss', joinShouted: (teamId) => TTBossM.I.enter(teamId) };
    ActComM.I.timed.push(SKY_ACT);
    LobbyPlugs.I.fights[BATTLE_TYPE.Boss_TT1] = ({ U }) => {
      const boss = TTBossM.I.getMsts(SkyStage.damage).find(({ cfg }) => U.some(({ I }) => I === cfg.MonsterId));
      return { timeJumpStamp: boss?.info?.BossLockBloodTime ?? 0 };
    };
    return TTBossM.I;
  },
  packets: () => TTBossN.I,
  badges: () => [
    {
      id: RId.TTBoss_Tab,
      parent: RId.BOSS,
      when: () => TTBossM.I.currStageId > 0 && OpenLmtM.isOpen(BossFn.skyTower),
      on: [EId.On_TTBossActInfo, RoleM.I.getAttrEId('Level')],
    },
  ],
} satisfies Feature;
