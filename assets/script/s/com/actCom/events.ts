import type { S2CGetActShopList } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_ActTime_Change: [];
    On_ActShopData: [reply: S2CGetActShopList];
    On_TaskChoosePrize: [taskId: number];
    On_OpenNewActivity: [actId: number];
    On_ActivityClosed: [actId: number];
  }
}
