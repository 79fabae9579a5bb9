import type { QieCuoLog } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_QieCuo_Log: [logs: readonly QieCuoLog[]];
  }
}
