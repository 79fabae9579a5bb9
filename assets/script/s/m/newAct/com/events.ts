import type { GiftLogEntry } from './logEntries';

declare module '#m/net/EId' {
  interface Events {
    On_MulActGiveLogLi: [reply: { ActId: number; infoList: readonly GiftLogEntry[] }];
  }
}
