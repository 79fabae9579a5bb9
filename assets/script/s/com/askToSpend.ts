import { Config } from '#m/cfg/Config';
import { sayLacking } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import type { ItemCount } from '#m/uts/itemTexts';
import { inGreen } from '#m/uts/tints';
import { ensure } from '#s/m/bag/costs';

interface Spending {
  /** For the tick "不再提示". */
  key: string;
  price: ItemCount;
  /** "刷新商品" */
  deed: string;
}

/** Names the price and asks. */
export function askToSpend({ key, price, deed }: Spending, go: () => void): void {
  if (!ensure(price, sayLacking)) return;
  const sum = inGreen(`${price.num}${Config.I.GetCfgItemName(price.id)}`);
  Views.RcdTip.Ask(key, `<color=#8d4a2c>是否花费${sum}${deed}？</c>`, go);
}
