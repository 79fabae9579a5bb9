import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_UptZVBoss: [layerId: number];
    On_UptZVHurtRankList: [rank: msg.S2CZVHurtRank];
    On_S2CStartFightZVPVE: [reply: msg.S2CStartFightZVPVE];
    On_NoPowerTip: [];
    /** The open tab is to enter the layer of an accepted invitation. */
    On_ZVJoinSceneJoinTeam: [];
  }
}
