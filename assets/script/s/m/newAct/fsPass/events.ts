import type { S2CGetPassCheckData } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_FsPassData: [data: S2CGetPassCheckData];
    On_FsPassBuyLevel: [];
    On_DailyExpBag: [];
  }
}
