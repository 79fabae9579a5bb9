import type {
  S2CActLiangYuanReceive,
  S2CGetActLiangYuanLog,
  S2CGetActLiangYuanState,
  S2CGetActTurntabData,
  S2CGetActTurntabInfo,
} from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetActLiangYuanState: [reply: S2CGetActLiangYuanState];
    On_S2CGetActLiangYuanLog: [reply: S2CGetActLiangYuanLog];
    On_S2CActLiangYuanReceive: [reply: S2CActLiangYuanReceive];
    On_S2CGetActTurntabInfo: [reply: S2CGetActTurntabInfo];
    On_S2CGetActTurntabData: [reply: S2CGetActTurntabData];
  }
}
