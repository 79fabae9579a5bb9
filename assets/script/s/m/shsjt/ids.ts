export enum SHSJT_TYPE {
  Pet = 1,
  Fairy,
  WarriorSkin,
  Hero,
  FairyBoy,
  Dragon,
  Beast,
}

/** Whose name goes into the name of a bonus. */
export enum BonusKind {
  entry = 2,
  partner = 5,
  skinOwner = 6,
}

export enum CodexBadge {
  /** + chapter. */
  SHSJT_SHTL_Tab = 448_350,
}

export const CODEX_REPORT = 'shsjt';
export const CODEX_RULES = 112_312;
export const CODEX_ART = 'i/m/shsjt/';
