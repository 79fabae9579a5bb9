/** What goods cost in the mall, in jade. Whatever is called cheap is compared with it. */
import type { Sample } from '#m/cfg/tables/index';
import { String2Items } from '#m/uts/itemTexts';
import { CURRENCY } from '#s/m/shop/ids';
import { INGOTS_PER_JADE } from './shelves';

type Goods = Sample<'Cfg_ShopCity_Data'>;

const JADE_EACH: Record<number, number> = { [CURRENCY.jade]: 1, [CURRENCY.ingot]: 1 / INGOTS_PER_JADE };

/** The price of one piece. 0: it is sold for something else. */
export const priceOfPiece = ({ GoldType = 0, GoodsPrice = 0, BuyNum = 1 }: Goods[number]) =>
  ((JADE_EACH[GoldType] ?? 0) * GoodsPrice) / BuyNum;

/** By item. The two currencies are among them. */
export function mallPrices(goods: Goods): Map<number, number> {
  const prices = new Map(Object.entries(JADE_EACH).map(([id, jade]) => [Number(id), jade]));
  for (const row of goods) {
    const price = priceOfPiece(row);
    if (price) prices.set(row.ItemID ?? 0, price);
  }
  return prices;
}

/** What the mall does not sell counts for nothing. */
export function worthInMall(items: string, prices: Map<number, number>): number {
  return String2Items(items).reduce((sum, { id, num }) => sum + num * (prices.get(id) ?? 0), 0);
}
