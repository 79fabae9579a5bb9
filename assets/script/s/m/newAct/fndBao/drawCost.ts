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

/** The items that are held pay first. `price` is what those that are missing cost, and nothing else is taken. */
export function drawCost(prices: Prices, kind: number, held: number): { need: number; missing: number; price: number } {
  const need = itemsFor(prices, kind);
  const missing = Math.max(0, need - held);
  return { need, missing, price: missing * prices.GoodsPrice };
}
