export enum RuinsFn {
  /** Also the row of `Cfg_WareHouse_Data` of its warehouse. */
  ruins = 3611,
}

export enum RuinsBadge {
  Ruins_Store = 480_200,
}

export const RUINS_KIND = 120_200;
export const RUINS_STORE = 4;
/** The client message with the rules. */
export const RUINS_RULES = 20_139;

export enum GridState {
  opened = 1,
  /** The newest, which still turns over. */
  opening,
  covered,
}

/** `Effect` of a cell. Above it, the ordinary reward comes so many times. */
export const GRAND_PRIZE = 1;
