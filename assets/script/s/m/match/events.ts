import type * as proto from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CJJCList: [reply: proto.S2CJJCList];
    On_JJCRankInfo: [entries: readonly proto.SimpleRank[]];
    On_JJC_Sweep: [reply: proto.S2CJJCSweep];
    On_S2CKingInfo: [];
    On_S2CKingState: [];
    On_S2CKingMatch: [reply: proto.S2CKingMatch];
    On_S2CKingFight: [reply: proto.S2CKingFight];
    On_S2CKingRank: [reply: proto.S2CKingRank];
    On_S2CKingPlayer: [reply: proto.S2CKingPlayer];
    On_King_Respect: [];
    /** A match of the king contest has come to nothing. */
    On_JXSCCancelMatch: [];
  }
}
