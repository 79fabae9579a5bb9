export enum CultivationFn {
  /** Only a guide. */
  door = 11060,
  realm = 11061,
  rebirth = 11062,
  ascension = 11063,
}

export enum CultivationTab {
  realm,
  rebirth,
  ascension,
}

export enum CultivationBadge {
  Realm_Step = 425_500,
  Realm_DayPrize,
  Realm_OrderPrize,
}

export enum CultivationCounter {
  realmLevel = 106_300,
  rebirths,
  recharges,
}

export enum CultivationTag {
  lowRealmExp = 106_300,
  tasksOpen,
  tooWeak,
}

/** Of the daily prize and of an order's prize. */
export enum PrizeState {
  Locked,
  Claimable,
  Claimed,
}

export enum LimitPrizeState {
  Running,
  Missed,
  /** The order was completed in time, whether its prize is claimed yet or not. */
  Earned,
}

export enum RealmTaskTag {
  daily = 1,
  once,
}

/** Where the role stands on the way to its next rebirth step. */
export enum RebirthFlag {
  unclaimed = -1,
  running,
  mayBreak,
  mayRebirth,
  top,
}

/** What the detail popup tells of. */
export enum DetailKind {
  order,
  ascension,
}

export const PERIODS_PER_ORDER = 4;
export const BREAKS_PER_REBIRTH = 5;
export const STEPS_PER_GROUP = 6;
/** As a task's function it stands for the recharge mall. */
export const RECHARGE_TASK = 405;

/** The pair that follows. A new role's (0, 0) has no breaks. */
export function nextPair(rebirth: number, stage: number): [rebirth: number, stage: number] {
  return rebirth === 0 || stage >= BREAKS_PER_REBIRTH ? [rebirth + 1, 1] : [rebirth, stage + 1];
}
