/** The kinds of the activities that recharging feeds. The daily returns are a tab of the turntable's window. */
export enum RechargeKind {
  turntable = 120_511,
  dailyReturns,
  gearDraw,
  spendGifts,
}

/** The tabs of the turntable's window, in their order. */
export enum RechargeAct {
  turntable = 701,
  dailyReturns,
  spendGifts,
}

export enum RechargeCounter {
  /** Yuan. */
  today = 120_501,
}

/** Whose lines a log request asks for. */
export enum LogOf {
  own = 1,
  all,
}

export const GEAR_RULES = 20_102;
/** The function that a player without draws is led to. */
export const GO_AND_RECHARGE = 405;
