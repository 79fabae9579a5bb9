import { feature, type Player } from '#sandbox/feature';

/** Hands over the goods and answers true when the order is one of its own. */
type Seller = (player: Player, order: Record<string, string>) => boolean;

const PAYMENT_REFUSED = 402;
const sellers: Seller[] = [];

/** Call it at the top of a module. */
export function onPaid(seller: Seller): void {
  sellers.push(seller);
}

export default feature({
  web: {
    '/kit/paid'(player, { fields, reply }) {
      const isDelivered = sellers.some((seller) => seller(player, fields));
      player.runHooks('afterChange');
      if (!isDelivered) reply.code(PAYMENT_REFUSED);
      return { isDelivered };
    },
  },
});
