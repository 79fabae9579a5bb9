import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CXLDBossInfo: [];
    On_XsdBossInfo: [];
    On_XsdBossPurchase: [];
    On_XsdCollect: [message: msg.S2CXsdCollect];
    On_XsdMyDamage: [];
    On_XsdDamageRk: [];
    /** A reminder switch has changed. */
    On_XsdSettings: [];
  }
}
