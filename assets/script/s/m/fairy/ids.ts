export enum FairyFn {
  /** The use of a fairy's item, which leads to her. */
  item = 110_000,
}

export enum FairyBadge {
  Fairy_Merge = 440_000,
  Fairy_Positions,
  Fairy_Gear,
  Fairy_Wear,
  Fairy_Strengthen,
  Fairy_Inlay,
  /** Plus the quality. */
  Fairy_StarQuality = 440_010,
}

export enum FairyCounter {
  levelUps = 110_000,
  owned,
}

export enum Fairy_State {
  F_Active = 1,
  F_Fight,
  F_CanActive,
  F_NoActive,
}

export enum FairyTab {
  level,
  star,
  merged,
  ascension,
  rank,
  artifact,
}

/** The pages of the merged fairy, as `FyClMn.currIndex` counts them. */
export enum MergedPage {
  merge = 1,
  equipment,
  strengthen,
  inlay,
}

export enum FairySkillType {
  /** Also a skin's. */
  awakening,
  active,
  passive,
}

export const MERGE_POSITIONS = [1, 2, 3, 4];
export const AWAKE_POSITIONS = [5, 6];
export const POSITIONS = [...MERGE_POSITIONS, ...AWAKE_POSITIONS];
/** The `PetAId` of the star rows that all forms of the merged fairy share. */
export const MERGED_STARS = 0;
/** The `DetailType` of an item that unlocks a fairy. */
export const FAIRY_DETAIL = 6;
