/** The kinds of activity of this folder. */
export enum WheelKind {
  pool = 120_202,
  invest,
  lucky,
}

export enum InvestDayState {
  /** The tier is not bought. */
  UnReach,
  CanGet,
  Got,
  /** Bought, but the day has not come. */
  Unshow,
}
