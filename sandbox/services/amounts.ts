import { type ItemCount, String2Items } from '#m/uts/itemTexts';

export interface Amount {
  IId: number;
  N: number;
}

/** A cost or a prize as a table or a message has it: "id:count|id:count", one amount, or a list of these. */
export type Goods = string | Amount | ItemCount | undefined | readonly Goods[];

function listed(goods: Goods): Amount[] {
  if (!goods) return [];
  if (typeof goods === 'string') return listed(String2Items(goods));
  if ('IId' in goods) return [goods];
  return 'id' in goods ? [{ IId: goods.id, N: goods.num }] : goods.flatMap(listed);
}

/** One amount for each item, `times` over, without those of 0. */
export function amountsOf(goods: Goods, times = 1): Amount[] {
  const sums = new Map<number, number>();
  for (const { IId, N } of listed(goods)) sums.set(IId, (sums.get(IId) ?? 0) + N * times);
  return [...sums].filter(([, N]) => N !== 0).map(([IId, N]) => ({ IId, N }));
}
