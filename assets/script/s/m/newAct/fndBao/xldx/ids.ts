export enum SeekDraType {
  /** Its stone lights up once the role has passed. */
  Type0,
  Type1,
  /** The end of the floor. */
  Type2,
}

export enum XldxEventType {
  /** The god of wealth. */
  CSD = 1,
  /** A good deed that is repaid. */
  HXHB,
  /** An immortal's advice. */
  XRZD,
}

/** Its tab in an activity window. */
export const BOARD_TAB = 550;
/** The client message with the rules. */
export const BOARD_RULES = 20_079;
/** As far as a roll to a chosen cell goes. */
export const FIXED_REACH = 8;
