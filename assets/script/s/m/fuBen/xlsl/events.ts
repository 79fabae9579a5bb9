import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_XL_Data: [];
    /** `CpId` 0 is the own team. */
    On_XL_BatArr: [lineUp: msg.S2CJungleTeam];
    On_XL_UptBuff: [offer: msg.S2CJungleRefreshBuff];
    On_XL_SltBuff: [choice: msg.S2CJunglePickBuff];
    On_XL_HadBuy: [purchase: msg.S2CJungleBuy];
  }
}
