import type { S2CGetSurperVipChannelReward, S2CGetSurperVipInfo, S2CGetVipPrize } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetVipPrize: [reply: S2CGetVipPrize];
    On_DayGift_Get: [];
    /** The super VIP offer is made to this player. */
    On_SuperVip_Btn: [];
    On_SuperVip_Reward: [reply: S2CGetSurperVipChannelReward];
    On_SuperVip_Info: [reply: S2CGetSurperVipInfo];
  }
}
