import type { S2CActWorship, S2CGetWorshipRecord, S2CRecvStepReward } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CActWorship: [reply: S2CActWorship];
    On_S2CGetWorshipRecord: [reply: S2CGetWorshipRecord];
    On_UptWorshipPlayerData: [];
    On_S2CRecvStepReward: [reply: S2CRecvStepReward];
  }
}
