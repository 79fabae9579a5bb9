export enum CollectAct {
  outfit = 200,
  gifts = 120_530,
  /** Its children are the suits. */
  suits = 120_531,
}

export enum CollectFn {
  gifts = 120_500,
}

/** The first of a row of counters each: the items held, the groups and the suits. */
export enum CollectCounter {
  outfit = 120_530,
  items = 120_540,
  groups = 120_570,
  suits = 120_590,
}

export const COLLECTION_KIND = 120_531;

/** The activities of the five groups, in the three turns that follow each other. */
export const GROUP_SETS = [201, 211, 216].map((first) => [0, 1, 2, 3, 4].map((at) => first + at));

/** How a suit is shown: as an outfit on the role, or by itself. */
export enum FXTYPE {
  FX = 1,
  XG = 2,
}

/** Its choices count for the groups. */
export const COLLECTION_BOX = 2_402_001;
