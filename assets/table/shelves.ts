/**
 * How a table file puts goods on sale. Export the result as `Cfg_ShopCity`:
 *
 *     export const Cfg_ShopCity = [...quickShop({ [PET_ITEM.food]: 20 }), ...shelf(MALL.materials, ITEM.jade, [{ item, price: 8 }])];
 *
 * A shop of the feature's own is one more row of `Cfg_ShopCityType`, with an id from 30 to 98, and a `shelf` of that id.
 */
import type { Sample } from '#m/cfg/tables/index';
import { CURRENCY, LimitPeriod, MallType } from '#s/m/shop/ids';

/** The mall's own pages. The first three take jade, the next two ingots, the last two silver. */
export const MALL = { bargains: 1, materials: 2, looks: 4, supplies: 11, gear: 12, sundries: 20, weekly: 22 };

export interface Offer {
  item: number;
  price: number;
  /** Items in one purchase. */
  count?: number;
  /** In tenths of the price. */
  sale?: number;
  /** The limit: purchases in all, a day or a week. */
  ever?: number;
  daily?: number;
  weekly?: number;
}

/** A type sells an item once, so no two files need to agree on ids. */
export const goodsId = (mallType: number, itemId: number) => itemId * 100 + mallType;

export function shelf(mallType: number, currency: number, offers: Offer[]): Sample<'Cfg_ShopCity_Data'> {
  return offers.map(({ item, price, count = 1, sale = 10, ever, daily, weekly }, at) => ({
    GoodsID: goodsId(mallType, item),
    MallType: mallType,
    ItemID: item,
    BuyNum: count,
    GoldType: currency,
    GoodsPrice: price,
    Sale: sale,
    SalePrice: Math.ceil((price * sale) / 10),
    LimitTotalTimes: daily ?? weekly ?? ever ?? 0,
    LimitType: daily ? LimitPeriod.day : weekly ? LimitPeriod.week : LimitPeriod.ever,
    Sort: at,
  }));
}

/** Prices by item id. These are sold by the quick-buy popup and by automatic buying. */
export function quickShop(prices: Record<number, number>, currency: number = CURRENCY.ingot) {
  const offers = Object.entries(prices).map(([item, price]) => ({ item: Number(item), price }));
  return shelf(MallType.quick, currency, offers);
}
