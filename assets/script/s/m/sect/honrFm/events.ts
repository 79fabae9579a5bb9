import type * as Msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_C2SGetSectHonorPlayer: [reply: Msg.S2CGetSectHonorPlayer];
    On_S2CSectHonorPraise: [reply: Msg.S2CSectHonorPraise];
    On_S2CSectHonorMandate: [reply: Msg.S2CSectHonorMandate];
    On_S2CSectHonorMandatePlayerList: [reply: Msg.S2CSectHonorMandatePlayerList];
    On_S2CSectHonorGetPrize: [reply: Msg.S2CSectHonorGetPrize];
    On_S2CSectHonSCInfo: [champion: Msg.S2CGetSectWarLastWinLeader];
    On_S2CSectSCPraise: [reply: Msg.S2CPraiseSectWarLastWinLeader];
  }
}
