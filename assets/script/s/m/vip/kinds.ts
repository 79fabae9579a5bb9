/** Where a level lies in its tier. */
export enum TierEdge {
  Inside,
  First,
  Last,
}

export enum DayGift {
  None,
  Claimable,
  Claimed,
}

/** What a privilege is at one level, against the level below. */
export enum PrivilegeType {
  New,
  Highlighted,
  Improved,
  Kept,
}

export enum VipTab {
  svip,
  vip,
}

/** The fields of a channel's super VIP offer. */
export enum OfferField {
  TodayRecharge,
  TotalRecharge,
  Reward,
}
