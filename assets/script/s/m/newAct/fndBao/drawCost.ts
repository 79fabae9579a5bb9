import { DRAWS } from './kinds';

interface Prices {
  GoodsPrice: number;
  TenTimeDiscount?: number;
  FiftyTimeDiscount?: number;
}

/** The draw items for a draw of this kind: 1 one, 2 ten, 3 fifty. Discounts are in tenths. */
export function itemsFor({ TenTimeDiscount, FiftyTimeDiscount }: Omit<Prices, 'GoodsPrice'>, kind: number): number {
  return Math.ceil((DRAWS[kind] * ([0, 0, TenTimeDiscount, FiftyTimeDiscount][kind] || 10)) / 10);
}

/** The draw items for a draw, and what currency takes in the place of all of them. */
export function drawCost(prices: Prices, kind: number): { need: number; price: number } {
  const need = itemsFor(prices, kind);
  return { need, price: need * prices.GoodsPrice };
}
