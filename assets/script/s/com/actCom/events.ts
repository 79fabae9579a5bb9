import type { S2CGetActShopList, S2CGetWishGiftData } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_ActTime_Change: [];
    On_ActShopData: [reply: S2CGetActShopList];
    On_S2CGetWishGiftData: [reply: S2CGetWishGiftData];
    On_TaskChoosePrize: [taskId: number];
    On_OpenNewActivity: [actId: number];
    /** `ended` are all that end at once, this one too. */
    On_ActivityClosed: [actId: number, ended: readonly number[]];
  }
}
