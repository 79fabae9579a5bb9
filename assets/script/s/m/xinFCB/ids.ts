/** The kinds of activity that make up a rush's window. */
export enum RushKind {
  rank = 119_150,
  wheel,
  offers,
  gifts,
  recharge,
  singleRecharge,
  spending,
}

export enum RushFn {
  gifts = 119_150,
}

export enum RushCounter {
  yuan = 119_150,
  /** One counter for each amount: this plus the yuan. */
  singleRecharge = 1_191_000,
}

/** The tab types of the page of tiers. */
export enum TierTab {
  recharge = 17,
  singleRecharge,
  spending,
}

export enum DrawType {
  one = 1,
  ten,
}

export const drawsOf = (type: DrawType) => (type === DrawType.ten ? 10 : 1);

export enum GearStatus {
  claimable,
  unreached,
  claimed,
}

/** Whose unseen results the lobby asks for. */
export enum EndOf {
  fightValueRush = 1,
  scoreRush,
}

export const RUSH_TEXT = { scoreHelp: 20_088, eggHelp: 20_095 };
