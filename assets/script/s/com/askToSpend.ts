import { Config } from '#m/cfg/Config';
import { sayLacking } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import type { ItemCount } from '#m/uts/itemTexts';
import { inGreen } from '#m/uts/tints';
import { ensure } from '#s/m/bag/costs';

interface Spending {
  /** For the tick "不再提示". */
  key: string;
  /** Read again while the question stands. Without a price there is nothing to be had any more. */
  price(): ItemCount | undefined;
  /** "刷新商品" */
  deed: string;
}

/** Names the price and asks. A button that has been free until now asks so too: a finger that goes on tapping knows nothing of it. */
export function askToSpend({ key, price: read, deed }: Spending, go: () => void): void {
  const price = read();
  if (!price || !ensure(price, sayLacking)) return;
  const nameOf = ({ id, num }: ItemCount) => inGreen(`${num}${Config.I.GetCfgItemName(id)}`);
  const ask = (now = read()) => now && `<color=#8d4a2c>是否花费${nameOf(now)}${deed}？</c>`;
  Views.RcdTip.Ask(key, () => ask(), go, price);
}
