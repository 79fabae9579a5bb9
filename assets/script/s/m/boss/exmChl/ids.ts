export const EXTREME_ACT = 101;

export enum ExtremeText {
  notRunning = 10110,
  rules = 20087,
}

export enum HurtRank {
  server = 1,
  scene = 2,
}

/** Which multiplier of a later run applies. */
export enum Para {
  layer = 2,
  milestone = 3,
}
