export enum DailyFn {
  preview = 174,
  practice = 810,
  escort = 814,
  window = 10015,
  calendar = 11171,
  trade = 11182,
  board = 11189,
}

export enum DailyTab {
  practice,
  activities,
  board,
  calendar,
  preview,
}

/** The pages of the activities tab. */
export enum DailyPage {
  escort,
  trade,
}

/** Task types. */
export enum PracticeTask {
  day = 105_500,
  dayPrize,
  week,
  weekPrize,
}

/** What tasks can count. */
export enum DailyCounter {
  escorts = 105_500,
  interceptions,
  tradeRuns,
  ingotPurchases,
  practiceLevel,
}

export enum FindKind {
  resources = 1,
  practice,
}

export enum TradeState {
  Not = 0,
  Move = 1,
  Trade = 2,
  Back = 3,
  UnGetPrize = 8,
  Offline = 9,
}

/** `C` of an escort record. */
export enum Interception {
  possible,
  done,
  robbedEmpty,
}

/** `Y` of a robbed record. */
export enum Revenge {
  open,
  won,
  lost,
}

export const ESCORT_SECONDS = 900;
/** A revenge brings so many times what was robbed. */
export const REVENGE_FACTOR = 2;
