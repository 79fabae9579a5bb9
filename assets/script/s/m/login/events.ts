import type { S2CGetGift1, S2CGetGift2 } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetGift1_ID: [reply: S2CGetGift1];
    On_S2CGetGift2_ID: [reply: S2CGetGift2];
  }
}
