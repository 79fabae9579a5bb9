import { feature, type Player, slice } from '#sandbox/feature';
import { openIdOf } from '#sandbox/page/visit';
import { appoint } from './clock';

/** Hands over the goods and answers true when the order is one of its own. */

/** What a wallet reports. */
const PAID = 0;
const CANCELLED = 1;
const FAILED = 2;
const ALREADY_PAID = 3;

/** By the word of `?wallet=`: what the platform's wallet reports, and after how many seconds each time. */
export const WALLETS = {
  pays: { tag: PAID, after: [0] },
  cancels: { tag: CANCELLED, after: [0] },
  fails: { tag: FAILED, after: [0] },
  late: { tag: PAID, after: [60] },
  twice: { tag: PAID, after: [0, 1] },
  /** It stays open, and nobody pays. */
  never: { tag: CANCELLED, after: [] },
};
export type WalletMood = keyof typeof WALLETS;

/** By then a client has asked for its goods, unless it was closed before the wallet has reported. */
const UNCLAIMED_SECONDS = 120;
const PAYMENT_REFUSED = 402;
const DELIVERED = 2;
const UNDELIVERED = 3;
const platform = slice(() => ({ mood: 'pays' as WalletMood, paid: new Set<string>(), delivered: new Set<string>() }));

/** Whether the platform has the money, be the goods delivered or not. */
export function isPaid(player: Player, orderId: string): boolean {
  return platform(player).paid.has(orderId);
}

/** Chooses how the wallet takes the next payments. */
export function setWallet(player: Player, mood: WalletMood): void {
  platform(player).mood = mood;
}

function deliver(player: Player, order: Record<string, string>): boolean {
  const isDelivered = player.world.features.some(({ delivers }) => delivers?.(player, order));
  if (isDelivered && order.order_id) platform(player).delivered.add(order.order_id);
  player.runHooks('afterChange');
  return isDelivered;
}

export default feature({
  visits: Object.keys(WALLETS).map((wallet) => ({
    title: `Payments: "${wallet}" is the wallet's mood`,
    query: { wallet },
  })),
  onVisit: (player, { wallet }) =>
    setWallet(player, Object.hasOwn(WALLETS, wallet ?? '') ? (wallet as WalletMood) : 'pays'),
  web: {
    /** The wallet is asked for a payment. With `byClient`, the game's service is to learn of it from the client. */
    '/kit/paid'(player, { fields: { byClient, ...order }, reply }) {
      const { mood, paid } = platform(player);
      const { tag, after } = WALLETS[mood];
      if (tag !== PAID) return { tag, after };
      // No platform takes the money for an order twice.
      if (paid.has(order.order_id)) return { tag: ALREADY_PAID, after: [0] };
      if (order.order_id) paid.add(order.order_id);
      const tellings = byClient ? [UNCLAIMED_SECONDS] : after.filter(Boolean);
      for (const seconds of tellings) appoint(player, seconds, () => deliver(player, order));
      if (byClient || after[0] || deliver(player, order)) return { tag, after };
      reply.code(PAYMENT_REFUSED);
      return { tag: FAILED, after };
    },
    /** The client of a mini game asks for what its player has paid. */
    '/kit/deliver'(player, { fields: { OrderSn, WechatSessionID } }) {
      const isKnown = WechatSessionID === openIdOf(player.name) && isPaid(player, OrderSn);
      const isDelivered =
        isKnown && (platform(player).delivered.has(OrderSn) || deliver(player, { order_id: OrderSn }));
      return { Res: 1, Data: { OrderState: isDelivered ? DELIVERED : UNDELIVERED } };
    },
  },
});
