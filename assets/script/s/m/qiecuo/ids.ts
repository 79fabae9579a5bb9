export enum QieCuoFn {
  sparring = 52,
}

/** The refusals after which the screen stays as it is. */
export const SPAR_TAG = { busy: 59_603, noReport: 59_606 };
