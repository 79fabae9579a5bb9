/**
 * How a table file puts goods on sale. Export the result as `Cfg_ShopCity`:
 *
 *     const materials = shelf(MALL.materials, ITEM.jade, [{ item, price: 8 }]);
 *     export const Cfg_ShopCity = [...materials, ...alsoQuick(materials), ...quickShop({ [PET_ITEM.food]: 20 })];
 *
 * A shop of the feature's own is one more row of `Cfg_ShopCityType`, with an id from 30, and a `shelf` of that id.
 */
import type { Sample } from '#m/cfg/tables/index';
import { CURRENCY, LimitPeriod, MallType } from '#s/m/shop/ids';

/** The mall's own pages. The first three take jade, the next two ingots, the last two silver. */
export const MALL = { bargains: 1, materials: 2, looks: 4, supplies: 11, gear: 12, sundries: 20, weekly: 22 };

export const INGOTS_PER_JADE = 5;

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

/** Prices by item id, of what lies on no shelf. These are sold by the quick-buy popup and by automatic buying. */
export function quickShop(prices: Record<number, number>, currency: number = CURRENCY.ingot) {
  const offers = Object.entries(prices).map(([item, price]) => ({ item: Number(item), price }));
  return shelf(MallType.quick, currency, offers);
}

/** What lies on a shelf for jade is sold by the popup, too: one piece at a time, for the same price in ingots. */
export function alsoQuick(goods: Sample<'Cfg_ShopCity_Data'>, items = goods.map(({ ItemID }) => ItemID)) {
  const chosen = goods.filter(({ ItemID }) => items.includes(ItemID));
  return quickShop(
    Object.fromEntries(
      chosen.map(({ ItemID = 0, GoodsPrice = 0, BuyNum = 1 }) => [ItemID, (GoodsPrice * INGOTS_PER_JADE) / BuyNum]),
    ),
  );
}
