export enum BackKind {
  /** Its record makes the greeting appear. */
  meetGift = 1421,
  rebate = 122_821,
}

/** How a player came back: the `BackType` of an activity. */
export enum BackType {
  newArea = 1,
  oldArea,
}
