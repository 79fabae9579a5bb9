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

/** The `GiftType` of the gifts that cost jade. All others cost money or gold diamonds. */
export const JADE_GIFT = 2;
