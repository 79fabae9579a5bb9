export enum RankType {
  Attr = 1,
  Active = 50,
  ActRecharge = 51,
  ActConsume = 52,
  JJC = 60,
  Pet = 70,
  Family = 80,
  Sect = 90,
}

/** The `DataType` of a ranking, the `Type` of a worship, and the tab of the window. */
export enum RankScope {
  server = 0,
  cross = 1,
}

export enum RankFn {
  worship = 106,
  crossServer = 107,
  rank = 180,
}

/** A rebirth and its stage are ranked as one number. */
export const STAGES_IN_A_REBIRTH = 100;
