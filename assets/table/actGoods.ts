/**
 * The goods of activities. In a feature's own table file:
 *
 *     export const Cfg_ActShop = actGoods(ACT, 119_100, [{ name: '灵丹礼包', items: '103:5', cost: [ITEM.jade, 60], limit: 3 }]);
 *     export const Cfg_ChargeMall = paidGoods(Cfg_ActShop); // only if some cost money
 */
import type { Sample } from '#m/cfg/tables/index';
import { CURRENCY } from '#s/m/shop/ids';
import { mallPrices, worthInMall } from './mallPrices';
import { INGOTS_PER_JADE } from './shelves';
import { Cfg_ShopCity, JADE_PER_YUAN } from './shop';

export interface ActOffer {
  name: string;
  items: string;
  /** An item and its count, or `yuan` of real money. With neither it is free, and needs a limit. */
  cost?: [itemId: number, count: number];
  yuan?: number;
  /** Purchases in one round of the activity, or with `daily` in one day: one of `LIMITS`. */
  limit?: (typeof LIMITS)[number];
  daily?: boolean;
  /** An id of `goodsConditions` in the sandbox, and how it reads. */
  condition?: [id: number, text: string];
}

const LIMITS = [1, 2, 3, 5, 10, 20] as const;
const PER_ROUND = 119_000;
const PER_DAY = 119_025;
/** A mall that no shop window lists. */
const ACTIVITY_MALL = 119;

export const isDailyLimit = (limitId: number) => LIMITS.some((times) => PER_DAY + times === limitId);

export const Cfg_LimitTimes: Sample<'Cfg_LimitTimes_Data'> = [PER_ROUND, PER_DAY].flatMap((first) =>
  LIMITS.map((MaxTimes) => ({ LimitId: first + MaxTimes, MaxTimes })),
);

/** The mall's price of such goods, in jade. `own` are a feature's own shelves. */
export const usualPrice = (items: string, own: Sample<'Cfg_ShopCity_Data'> = []) =>
  worthInMall(items, mallPrices([...Cfg_ShopCity, ...own]));

/** So many tenths of the usual price, as a cost in ingots. */
export const inIngots = (items: string, tenths: number): [itemId: number, count: number] => [
  CURRENCY.ingot,
  Math.floor((usualPrice(items) * INGOTS_PER_JADE * tenths) / 10),
];

/** In tenths of the usual price, for the tag. 0: it is no cheaper, or costs no jade, ingots or money. */
function discountOf({ items, cost, yuan = 0 }: ActOffer, own?: Sample<'Cfg_ShopCity_Data'>): number {
  const jade = yuan * JADE_PER_YUAN || worthInMall(cost?.join(':') ?? '', mallPrices([]));
  const tenths = Math.ceil((10 * jade) / usualPrice(items, own));
  return tenths < 10 ? tenths : 0;
}

/** The ids count up from `firstId`. Goods that only the feature sells are priced by its `own` shelves. */
export function actGoods(ActId: number, firstId: number, offers: ActOffer[], own?: Sample<'Cfg_ShopCity_Data'>) {
  return offers.map((offer, index) => {
    const { name, items, cost = [0, 0], yuan = 0, limit, daily, condition } = offer;
    return {
      Id: firstId + index,
      ActId,
      Sort: index + 1,
      Name: name,
      ItemStr: items,
      DisCount: discountOf(offer, own),
      Price: yuan * 100,
      CostItemId: cost[0],
      CostItemNum: cost[1],
      LimitTimeID: limit ? (daily ? PER_DAY : PER_ROUND) + limit : 0,
      LimConID: condition?.[0] ?? 0,
      LimConDes: condition?.[1] ?? '',
    };
  });
}

/** A pack that costs money is ordered under its own id. */
export function paidGoods(goods: ReturnType<typeof actGoods>): Sample<'Cfg_ChargeMall_D'> {
  return goods
    .filter(({ Price }) => Price)
    .map((row) => ({
      GoodsId: row.Id,
      MallType: ACTIVITY_MALL,
      Money: row.Price,
      ItemString: row.ItemStr,
      GoodsTitle: row.Name,
    }));
}
