export enum PushFn {
  pushedGifts = 119_303,
}

export enum PushBadge {
  Push_Paid = 476_303,
}

export enum PushState {
  withdrawn,
  offered,
  /** Its prize waits. */
  paid,
}

/** By `GiftType`. Those of all further kinds cost money or gold diamonds, too. */
export const MONEY_GIFT = 1;
export const JADE_GIFT = 2;
