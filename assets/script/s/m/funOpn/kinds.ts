/** Of a function's opening gift. */
export enum GiftState {
  notReached = 1,
  claimable,
  claimed,
}
