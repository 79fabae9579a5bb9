import { table } from '#m/cfg/table';

const cityGoods = table({
  GoodsID: 0,
  MallType: 0,
  ItemID: 0,
  /** Items in one purchase. */
  BuyNum: 1,
  /** The currency's item id. */
  GoldType: 0,
  GoodsPrice: 0,
  /** In tenths; 10 and 0 mean no sale. */
  Sale: 0,
  SalePrice: 0,
  /** 0: no limit. */
  LimitTotalTimes: 0,
  /** A `LimitPeriod`. */
  LimitType: 0,
  Sort: 0,
}).from('Cfg_ShopCity');

/** The goods of a shop that draws them by lot. `Item` and `Price` are "id:count"; `Sale` is in tenths. */
export const randomGoods = table({ Id: 0, Item: '', Price: '', Sale: 0, Weight: 0 });
/** `RefreshCost` lists the cost of each refresh of a day; the last holds for all later ones. */
export const randomShop = table({ Id: 0, Places: 0, FreeRefresh: 0, MaxRefresh: 0, RefreshCost: '' });

/** Shops and the recharge mall. */
export const shopTables = {
  Cfg_ShopCity_Data: cityGoods.by('GoodsID'),
  Cfg_ShopCity_ByItem: cityGoods.by('ItemID>'),
  Cfg_ShopCity_ByType: cityGoods.by('MallType>GoodsID'),
  /** `ShopId` is the tab of the mall window, from 1. The type opens with the function `FuncId`, if it names one. */
  Cfg_ShopCityType_Data: table({ Id: 0, ShopId: 0, Name: '', FuncId: 0 }).by('Id'),
  Cfg_ChargeMall_D: table({
    GoodsId: 0,
    MallType: 0,
    GoodsType: 0,
    GoodsTitle: '',
    /** Hundredths of a yuan. */
    Money: 0,
    /** The price in gold diamonds, of goods that money does not buy. */
    Diamonds: 0,
    ItemString: '',
    PicId: 0,
    LimitId: 0,
    AddFightValue: 0,
  }).by('GoodsId'),
  /** `CurrentNum` jade buys `TargetNum` ingots. */
  Cfg_DH_D: table({ Id: 0, CurrentNum: 0, TargetNum: 0 }).list(),
  Cfg_SecretMall_Data: randomGoods.by('Id'),
  Cfg_SecretMallCfg_Data: randomShop.by('Id'),
};
