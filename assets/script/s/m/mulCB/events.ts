import type { S2CActGetReceiveUserList, S2CActRushRankGive, S2CSearchPlayer } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_ReceiveUserList: [reply: S2CActGetReceiveUserList];
    On_MulActGiveRush: [reply: S2CActRushRankGive];
    On_MSearchPlayer: [reply: S2CSearchPlayer];
  }
}
