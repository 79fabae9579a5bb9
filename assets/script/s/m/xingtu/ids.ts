export enum StarFn {
  chart = 17001,
  superStar = 17002,
}

export enum STARTYPE {
  ROLE = 1,
  PET,
  WARRI,
  HERO,
  RAHI,
  DROGN,
  YANJ,
  XIANT,
  TIANX,
  SUPSTAR,
}

export enum STARMAP {
  SUPSTAR = 1001,
}

export enum StarSkillType {
  learned = 1,
  chosen,
}

/** What a gear asks of the one before it. */
export enum GearCondition {
  level = 1,
  position,
}

export enum StarState {
  locked,
  reachable,
  active,
}

export const STAR_RULES = { chart: 20350, superStar: 20352 };
export const STAR_REPORT = 'star_map';
/** Counted in two role attributes, not in the bag. */
export const STAR_POINTS = 2_700_001;
export const STAR_ART = 'i/m/xingtu/';
