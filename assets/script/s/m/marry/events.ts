import type { S2CPartnerOnline } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The own proposal is answered; another player's has come. */
    On_Marry_Porpose: [];
    On_Marry_PorNotify: [];
    On_Marry_Divorce: [];
    /** The date, the day's counts or the instance's record. */
    On_Marry_State: [];
    On_Marry_Seek: [];
    On_Marry_RingUp: [];
    On_Marry_Room: [];
    On_Marry_Task: [];
    On_Marry_Intimacy: [];
    /** Another player's ring has come. */
    On_WedRing: [];
    On_WeddingToken: [];
    On_WeddingTokenBuff: [];
    On_WedTokenSkills: [];
    On_WedTonkenClick: [index: number];
    On_S2CPartnerOnline: [partner: S2CPartnerOnline];
  }
}
