export enum HarmRank_TYPE {
  /** It starts anew each day. */
  Normall = 0,
  /** By the best single hit; its places have thresholds. */
  DamageRank = 1,
}

/** The logs that the record window shows. */
export enum LogKind {
  hunt = 1,
  scoreWheel,
  rechargeWheel,
  rushWheel,
  gifts,
  rechargeGear,
  hosting,
  night,
  ownHunt,
}

/** Whose chances the odds popup lists. */
export enum OddsKind {
  given = 0,
  hunt = 1,
  rechargeDraw = 3,
  rechargeGear = 5,
  ruins = 6,
}

/** One line of the odds popup. */
export interface PrbPevData {
  /** 0 for a prize that is no item. */
  ItemId: number;
  count?: number;
  odd?: number;
  /** The chance as it is shown. */
  OddClient: string;
  /** For a caller that sorts. */
  OddSort?: number;
  /** Shown in place of the item's name. */
  Alias?: string;
  /** Colours the name in place of the item's quality. */
  Qua?: number;
}

/** The offers of the advertising strip that have a rule of their own, by their id. */
export enum Offer {
  amulet = 1,
  fortuneBeast,
  lamp,
  monthCard,
  lifeCard,
  firstRecharge,
}
