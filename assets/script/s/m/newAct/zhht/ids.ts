/** The activities of the account; their kinds have the same numbers. */
export enum AccountAct {
  phone = 991,
  follow,
  /** The phone alone, where there is nothing to follow. */
  phoneOnly = 994,
  transfer = 122_840,
}
