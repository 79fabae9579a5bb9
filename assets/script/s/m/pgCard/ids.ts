export enum CardFn {
  life = 510,
  week = 511,
  month = 119_300,
}

export enum CardBadge {
  Pg_Entry = 476_300,
  Pg_LifeDay,
}

/** Also the tabs of the window. */
export enum PgType {
  WeekCard,
  MonthCard,
  LifeCard,
}

/** How the model's operations and the buffs count the cards. */
export enum CardNo {
  week = 1,
  month,
  life,
}

/** The kinds of the activities that advertise a card, and of the one whose tasks are the growth rewards. */
export const CARD_KIND = { month: 150, life: 151, growth: 119_300 } as const;
/** By `CardNo`. */
export const CARD_GOODS: Partial<Record<number, number>> = { 1: 6003, 2: 6002, 3: 6001, 4: 6004 };
export const CARD_DAYS: Partial<Record<number, number>> = { [CardNo.week]: 7, [CardNo.month]: 30 };
/** The client messages that list the privileges. */
export const PRIVILEGES: Partial<Record<PgType, number>> = { [PgType.MonthCard]: 119_301, [PgType.LifeCard]: 20_082 };
