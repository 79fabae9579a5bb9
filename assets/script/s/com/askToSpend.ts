import { Config } from '#m/cfg/Config';
import { sayLacking } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import type { ItemCount } from '#m/uts/itemTexts';
import { inGreen } from '#m/uts/tints';
import { ensure } from '#s/m/bag/costs';

interface Spending {
  /** For the tick "不再提示". */
  key: string;
  /** Read again while the question stands: it ends with its price, which the answer to an earlier tap may have raised. */
  price(): ItemCount;
  /** "刷新商品" */
  deed: string;
  holdsWhile?(): boolean;
}

/** Names the price and asks. A button that has been free until now asks so too: a finger that goes on tapping knows nothing of it. */
export function askToSpend({ key, price: read, deed, holdsWhile = () => true }: Spending, go: () => void): void {
  const price = read();
  if (!ensure(price, sayLacking)) return;
  const isSame = ({ id, num }: ItemCount) => id === price.id && num === price.num;
  const cost = inGreen(`${price.num}${Config.I.GetCfgItemName(price.id)}`);
  Views.RcdTip.Ask(key, `<color=#8d4a2c>是否花费${cost}${deed}？</c>`, go, {
    price,
    holdsWhile: () => isSame(read()) && holdsWhile(),
  });
}
