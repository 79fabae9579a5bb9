import { Views } from '#m/ui/Views';

/** What a sweep has brought. */
export function showPrizes(items: readonly { IId: number; N: number }[]): void {
  if (items.length) Views.Reward1.Show(items.map(({ IId, N }) => ({ Itemid: IId, Itemnum: N })));
}
