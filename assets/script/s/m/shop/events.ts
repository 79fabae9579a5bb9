import type { S2CActShopBuy, S2CGetGoodsLimit, S2CGetShopMallList, S2CPayNotify, S2CShopBuy } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetShopMallTypeList: [];
    On_S2CShopMallList: [reply: S2CGetShopMallList];
    On_ShopMallBuy: [reply: S2CShopBuy];
    On_S2CPayNotify: [notice: S2CPayNotify];
    /** An activity's goods has been bought. */
    On_Discount_Suc: [reply: S2CActShopBuy];
    On_BuyLimitNum: [reply: S2CGetGoodsLimit];
    /** The stock of a shop that draws its goods by lot has changed. */
    On_RandomShop_Change: [];
  }
}
