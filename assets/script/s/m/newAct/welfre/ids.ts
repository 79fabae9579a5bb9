export enum WelfareKind {
  window = 119_400,
  signIn,
  online,
  giftCode,
  loginDays,
}

/** Of a day, and of a cumulative reward. */
export enum SignState {
  NoSign,
  CanSign,
  Received,
  Retroactive,
  CanSignAgain,
  RetroactiveDB,
}

/** The role's `HaveSign`. */
export enum SignedToday {
  NoSign,
  Signed,
  SignedAgain,
}
