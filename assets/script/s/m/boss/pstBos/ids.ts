export enum Refresh {
  free = 0,
  oneStep = 1,
  toTop = 2,
}

export enum Purchase {
  withItem = 1,
  paid = 2,
}

export const BOUNTY_RULES = 20067;
