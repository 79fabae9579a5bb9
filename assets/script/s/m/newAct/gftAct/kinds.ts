/** The `CanBuy` of a day gift or an SVIP gift. */
export enum GiftState {
  barred,
  buyable,
  /** With nothing to claim at present. */
  bought,
  claimable,
  claimed,
}

/** Its `GoodType`; everything below `whole` is a single offer. */
export enum GiftKind {
  single = 1,
  whole,
  dailyClaim,
}

/** A pack of an activity's shop that earns a gift. */
export enum PackState {
  buyable,
  claimable,
  claimed,
}

export enum OfferKind {
  discountShop = 119_301,
  investment,
  packCards,
  shopGifts,
  singlePack,
  chosenWheel,
  floors,
}

export const DAILY_CLAIM_RULES = 20_066;
