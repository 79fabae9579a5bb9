import type { S2CGetVipPrize } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetVipPrize: [reply: S2CGetVipPrize];
    On_DayGift_Get: [];
  }
}
