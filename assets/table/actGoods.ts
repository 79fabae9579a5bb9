/**
 * The goods of activities. In a feature's own table file:
 *
 *     export const Cfg_ActShop = actGoods(ACT, 119_100, [{ name: '灵丹礼包', items: '103:5', cost: [ITEM.jade, 60], limit: 3 }]);
 *     export const Cfg_ChargeMall = paidGoods(Cfg_ActShop); // only if some cost money
 */
import type { Sample } from '#m/cfg/tables/index';

export interface ActOffer {
  name: string;
  items: string;
  /** An item and its count, or `yuan` of real money. With neither it is free, and needs a limit. */
  cost?: [itemId: number, count: number];
  yuan?: number;
  /** Purchases in one round of the activity, or with `daily` in one day: one of `LIMITS`. */
  limit?: (typeof LIMITS)[number];
  daily?: boolean;
  /** In tenths of the usual price, for the tag. */
  discount?: number;
  /** An id given to `goodsCondition` in the sandbox, and how it reads. */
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

/** The ids count up from `firstId`. */
export function actGoods(ActId: number, firstId: number, offers: ActOffer[]) {
  return offers.map(({ name, items, cost = [0, 0], yuan = 0, limit, daily, discount = 0, condition }, index) => ({
    Id: firstId + index,
    ActId,
    Sort: index + 1,
    Name: name,
    ItemStr: items,
    DisCount: discount,
    Price: yuan * 100,
    CostItemId: cost[0],
    CostItemNum: cost[1],
    LimitTimeID: limit ? (daily ? PER_DAY : PER_ROUND) + limit : 0,
    LimConID: condition?.[0] ?? 0,
    LimConDes: condition?.[1] ?? '',
  }));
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
