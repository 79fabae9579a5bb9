import { GmMgr } from '#m/mgr/GmMgr';
import { CURRENCY } from '#s/m/shop/ids';
import { countOf } from '#sandbox/services';
import { tables } from '#sandbox/services/tables';
import type { Law } from './Law';
import { isPrice, Seen } from './Seen';

const COINS: readonly number[] = Object.values(CURRENCY);
/** On buttons that take what they need to get there. */
const WHOLESALE = /一键|自动|升\d+级/;
/** What comes later was sent by a run that goes on, or by a test. */
const AT_ONCE_SECONDS = 0.3;

/**
 * What a tap takes could be read: in its window, behind a question that has no number, or where the player has agreed to buy
 * what lacks. What the button itself says is no less.
 */
export const priced: Law = {
  name: 'priced',
  *check({ player, request, paid, finger }) {
    // One of a material may be taken unsaid, and a hurried finger means more of the same.
    const dear = paid.filter(({ IId, N }) => COINS.includes(IId) || (N > 1 && !finger.isHurried));
    const hasCoins = paid.some(({ IId }) => COINS.includes(IId));
    const { seen: own, prices, offers, seconds, tappedAt } = finger;
    if (dear.length === 0 || !own || seconds - tappedAt > AT_ONCE_SECONDS) return;
    // A question without a number is about what stands behind it.
    const asked = own.amounts.size > 0 ? own : new Seen(GmMgr.I.node);
    const numbers = [...asked.amounts];
    for (const { IId, N } of dear) {
      // Coins make up for what lacks, and only they are named.
      if (hasCoins && !COINS.includes(IId) && countOf(player, IId) === 0) continue;
      const name = tables.Cfg_Item_Data[IId]?.Name ?? '';
      const written = [asked, ...offers].flatMap((view) => view.amountsOf(IId, name));
      const marked = prices.flatMap(({ itemId, price }) => (itemId === IId && price > 0 ? String(price) : []));
      const isTold = (amounts: ReadonlySet<string>) => isPrice(N, amounts, numbers);
      const isRead = WHOLESALE.test(finger.words) ? written.length > 0 : written.some(isTold);
      if (isRead && (marked.length === 0 || isTold(new Set(marked)))) continue;
      const read = [...new Set([...marked, ...written.flatMap((amounts) => [...amounts])])].join(', ');
      yield `${request} takes ${N} ${name}, beside which stands ${read || 'nothing'}`;
    }
  },
};
