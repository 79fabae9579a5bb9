import type { GiftLogEntry, PrizeLogEntry } from './logEntries';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetRechargeTurntabLog: [reply: { Type: number; Logs: readonly PrizeLogEntry[] }];
    On_MulActGiveLogLi: [reply: { ActId: number; infoList: readonly GiftLogEntry[] }];
  }
}
