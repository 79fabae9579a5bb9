declare module '#m/net/EId' {
  interface Events {
    On_RlcInfoData: [];
    On_RlcScoreData: [];
    On_RlcEnemyPlayer: [];
    On_RlcDemageRank: [];
    On_RlcBossInfoUp: [];
    On_RlcJoinScene: [];
    On_RlcLeaveScene: [];
    On_S2CYiJiActEnd: [];
  }
}

export {};
