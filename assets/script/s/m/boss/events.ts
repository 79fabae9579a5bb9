import type * as proto from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** After the clean-up of any boss scene. */
    On_OutBossScene: [tag?: number];
    On_KickOutTimestamp: [notice: proto.S2CBossKickOut];
    On_MultiBossInspireChange: [];
    On_TreatDataChange: [];
    On_TreatPlayerOver: [];
    On_uptCurrData: [];
    /** Cure buttons are to take the model's automatic switch. */
    On_AutoCState: [];
    /** A monster's template id; or a player's id, who is fought even when not in sight. */
    On_ClickSceneBossInfoHead: [id: number, isPlayer?: boolean];
    On_ClickFightForBossMaster: [userId: number, areaId?: number];
    On_UpBossTimeOut: [];

    On_SoloBossInfo: [];
    On_BossPersonalSweep: [];
    On_BossVipSweep: [];

    On_BossInfoUpt: [];
    On_MultiBossPlayerInBoss: [];
    On_UptMulBosJoinSid: [];
    On_BGetBuyInfo: [];
    On_MultiBossDamageRankChange: [];
    On_MultiBossGetMyDamage: [];
    On_UptMBosAutoFgtState: [];
    /** The damage board of a fight wants its list. */
    On_MBDCS: [];
    /** A mark or switch of the player's boss settings has changed. */
    On_BossSettings: [];

    On_BossRefreshTime: [];
    On_WorldBossEnd: [];
    On_WBInfoUpt: [];
    On_WBOwnerUpt: [];
    On_WBRankUpt: [];
    On_WorldBossReachGoalPrize: [];
    On_WBShieldInfoChange: [];

    On_HomeBossInfoUpt: [];
    /** The reply, the map and the bar of a floor are all there. */
    On_BossHomeInitEnd: [];
    On_S2CBossHomeJoinScene: [homeId: number];
    On_HomeBossDamageRkUpt: [rank: proto.S2CHomeBossDamageRank];
    On_S2CHomeBossTempBagAdd: [];
    On_S2CHomeBossGetTempBag: [];

    // Replies come here only when they are no refusal.
    On_S2CXuanShangBossInfo: [message: proto.S2CXuanShangBossInfo];
    On_S2CXuanShangBossBuyTimes: [message: proto.S2CXuanShangBossBuyTimes];
    On_S2CXuanShangBossRefresh: [message: proto.S2CXuanShangBossRefresh];
    On_S2CXuanShangBossAccept: [message: proto.S2CXuanShangBossAccept];
    On_S2CXuanShangBossJoinScene: [message: proto.S2CXuanShangBossJoinScene];
    On_S2CXuanShangBossCallHelp: [message: proto.S2CXuanShangBossCallHelp];
    On_S2CXuanShangBossGiveUp: [message: proto.S2CXuanShangBossGiveUp];
    On_S2CXuanShangResult: [message: proto.S2CXuanShangResult];
    On_S2CXuanShangBossScoreReward: [message: proto.S2CXuanShangBossScoreReward];
    On_S2CXuanShangMonsterData: [message: proto.S2CXuanShangMonsterData];
    On_S2CTeamFightStateChange: [message: proto.S2CTeamFightStateChange];
  }
}
