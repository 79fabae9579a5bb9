export enum BagFn {
  combine = 45,
  breakBeast = 46,
  breakZorvan = 47,
  breakKing = 48,
  smelt = 49,
  bag = 107_400,
  refine = 107_401,
  /** The bag, open at its items. */
  items = 107_402,
}

/** The tabs of the bag window. */
export enum BagWindowTab {
  bag,
  mail,
  combine,
  refine,
}

/** The lists of the bag page. `Equipment` stands for the equipment list that was shown last. */
export enum BagTab {
  Equipment = 0,
  Items = 1,
  Stones = 2,
  Grade = 3,
  Beast = 4,
  Partner = 5,
  KingSuit = 7,
  Zorvan = 8,
  Role = 1000,
}

/** The tabs of the melt window. */
export enum MeltTab {
  normal,
  red,
  grade,
}

/** The categories and sub-groups of the combine tree that have rules of their own. */
export enum StickType {
  byRebirth = 31,
  byGate = 41,
  beasts = 71,
  dragon = 131,
  godRunes = 3008,
  zorvan = 3011,
  beastSouls = 9002,
}
