export enum KingFn {
  suit = 14108,
  life = 14109,
  wing = 14110,
  forge = 106_400,
}

export enum KingBadge {
  /** Of the first suit; the others follow. */
  King_Forge = 426_050,
}

export enum KingTab {
  suit,
  life,
  wing,
  forge,
}

export const JADE_SOCKETS = [1, 2, 3, 4];
export const LIFE_POSITIONS = [1, 2, 3, 4, 5, 6, 7, 8];
