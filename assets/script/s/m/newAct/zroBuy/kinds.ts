/** The zero-cost page, its shop, and the two discount shops. The shop has no tab of its own. */
export const ZERO = { page: 801, shop: 802, jade: 10_005, ingots: 10_006, window: 122_250 };

export enum ZeroKind {
  window = 122_250,
  page,
  shop,
  discounts,
}

export enum ZeroState {
  /** The condition of the purchase is not met. */
  locked,
  buyable,
  /** Bought; the price does not come back yet. */
  waiting,
  due,
  refunded,
}
