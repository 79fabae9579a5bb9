import type { AiaPly } from '#m/act/AiaPly';
import type { MONSTER_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import type { RoleM } from '#m/mgr/RoleM';
import type {
  C2SStartFight,
  S2CMonsterEnterMap,
  S2CPlayerEnterMap,
  S2CPlayerLeaveMap,
  S2CUpMonsterInfo,
} from '#types/proto';

/** The two sides of a simple fight. */
export interface Duel {
  tarId: number;
  atkId: number;
}

/** An entry of the own foe list. */
export interface Foe {
  F: { FId: number } | null;
}

declare module '#m/net/EId' {
  interface Events {
    // What features ask of the map.
    On_AddMonsterToMap: [record: S2CMonsterEnterMap, scale?: number, clientMade?: boolean];
    On_AddPlayerToMap: [record: S2CPlayerEnterMap, scale?: number];
    On_DelPlayerToMap: [userId: number];
    On_NeedRemoveAll: [];
    On_FriendEnemyUpt: [foes: readonly Foe[]];
    /** Without a value it toggles. */
    On_Skip_FamGt: [skip?: boolean];

    // What happens on it.
    On_PlayerInMapChange: [record: S2CPlayerEnterMap | S2CPlayerLeaveMap];
    On_MonsterEnterMap: [unit: AiaPly];
    On_MonsterLeaveMap: [id: number];
    On_UptMonsterInfo: [update: S2CUpMonsterInfo];
    On_ResetAllMapAiaPos: [];
    On_YJYMFB_LateUpdate: [];
    On_SIMFIGHT_STAR: [];
    On_SIMFIGHT_END: [duel: Duel];
    On_CHECKMON_LEACE: [duel: Duel];
    On_CLICK_ROLE: [model: RoleM];
    On_CLICK_MONSTER: [model: RoleM];
    On_MOVE_AND_ATTACK_ROLE: [userId: number];
    On_MoveToNPCEnd_MstLost: [id: number];

    // A target, handed to the feature that owns the map.
    On_Tower_SendFit: [];
    On_Test_Boss: [];
    On_QYFIGHT: [];
    On_CityWMoveEnd: [];
    On_C2SChallengeLimitFight: [];
    /** Without a request the target is to be collected. */
    On_JXSCWalkEnd: [request: C2SStartFight | null, target: AiaPly];
    On_XsdStartCollect: [kind: MONSTER_TYPE, id: number];
    On_CrsMove_Box: [target: AiaPly];
    On_Spark_StartFight: [target: AiaPly];
    On_CrsZoo_StartFight: [target: AiaPly];
    On_C2SStartFightZV: [type: UNIT_TYPE, id: number];
    On_CrsStartFight: [type: UNIT_TYPE, id: number];
    On_XsdStartFgt: [type: UNIT_TYPE, id: number];
    On_TTBossStartFgt: [type: UNIT_TYPE, id: number];
    On_YJYMFB_DO_COLLECT: [id: number];
    On_YJYMFB_START_FGT: [id: number];
  }
}
