export enum HallFloor {
  first = 3003,
  second = 3004,
}

/** So many pedestals stand on the first floor. */
export const FIRST_FLOOR = 20;

/** The hall page's two forms. */
export enum SYDT_SHOW_TYPE {
  /** The latest champion, with the way into the hall. */
  DT = 1,
  /** One champion, seen at the pedestal. */
  MB,
}

/** The message with the rules. */
export const HALL_RULES = 20_167;
