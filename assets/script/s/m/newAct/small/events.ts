import type {
  S2CActYiJiTanBaoDice,
  S2CActYiJiTanBaoGetAllPrize,
  S2CGetActYiJiTanBaoInfo,
  S2CGetYearTimeShop,
  S2CReceiveActReachReward,
  S2CTimeShopGift,
} from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetSignActPlayerData: [actId: number];
    On_UpdateReward: [reply: S2CReceiveActReachReward];
    On_S2CGetYearTimeShop: [reply: S2CGetYearTimeShop];
    On_S2CGetActYiJiTanBaoInfo: [reply: S2CGetActYiJiTanBaoInfo];
    On_S2CActYiJiTanBaoDice: [reply: S2CActYiJiTanBaoDice];
    On_S2CActYiJiTanBaoGetAllPrize: [reply: S2CActYiJiTanBaoGetAllPrize];
    On_GetTimeShopGift: [reply: S2CTimeShopGift];
    On_S2CGetDirectGiftPrize: [];
  }
}
