export enum ShopFn {
  mysteryShop = 107_200,
  ingotMall = 107_203,
}

/** The mall types that the client treats apart. */
export enum MallType {
  /** Its purchase popup shows the currency held. */
  showsPurse = 20,
  /** Has no page: it sells through the quick-buy popup and by automatic buying. */
  quick = 9,
}

export enum LimitPeriod {
  ever,
  day,
  week,
}

export enum ShopTab {
  jade,
  ingots,
  exchange,
  mystery,
}

export const MYSTERY_ACTIVITY = 910;

export const CURRENCY = { jade: 1, ingot: 2, diamond: 5 } as const;
