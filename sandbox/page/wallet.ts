import { showMsg } from './showMsg';
import { playerName, playerPath } from './visit';

interface WalletAnswer {
  tag: number;
  after: number[];
}

const FAILED = 2;
/** A platform tells of what it has not taken itself. */
const WORDS: Record<number, string> = {
  1: '支付已取消',
  [FAILED]: '支付失败，未扣款',
  3: '该订单已支付，请勿重复付款',
};

/**
 * Opens the platform's wallet for an order. `onReport` hears 0 for a payment, as often and as late as `?wallet=` wants it.
 * With `byClient`, only the client tells the game's service of the payment.
 */
export async function openWallet(order: string, onReport: (tag: number) => void, byClient = false): Promise<void> {
  const headers = { 'Content-Type': 'application/json' };
  const address = `${playerPath(playerName())}/kit/paid${byClient ? '?byClient=1' : ''}`;
  const answer: WalletAnswer = await fetch(address, { method: 'POST', headers, body: order }).then(
    (reply) => reply.json(),
    () => ({ tag: FAILED, after: [0] }),
  );
  const { tag, after } = answer;
  if (WORDS[tag] && after.length > 0) showMsg(WORDS[tag]);
  for (const seconds of after) setTimeout(onReport, seconds * 1000, tag);
}
