/** The marriage season and what it holds. */
export enum MarriageAct {
  season = 122_800,
  /** The ring gifts, with a shop, a second one and the gift for recharges. */
  rings = 400,
  firstRing,
  secondRing,
  rechargedRing,
  recharges,
  goodMatch = 10_006,
}

/** The kinds of its tabs, and of the ring gifts, which have no entrance. */
export enum MarriageKind {
  season = 122_800,
  ringGift,
  goodMatch = 115,
  recharges = 314,
}

/** The client message that explains the good match. */
export const MATCH_RULES = 10_412;
/** Where a player recharges for a task. */
export const RECHARGE_FN = 405;
