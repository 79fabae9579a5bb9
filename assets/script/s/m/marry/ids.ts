export enum MarryFn {
  entrance = 11119,
  marry = 11120,
  house = 11121,
  ring = 11122,
  ringSkills = 11123,
  token = 11124,
  tokenGrades = 11125,
  tasks = 11133,
  instance = 113_300,
}

export enum MarryBadge {
  Marry_Intimacy = 452_300,
  Marry_IntimacyReward = 452_301,
  Marry_Tasks = 452_302,
  Marry_RingLevel = 452_303,
  Marry_RingSkill = 452_304,
  Marry_RingGM = 452_305,
  Marry_Instance = 452_306,
  Marry_TokenLevel = 452_307,
  Marry_TokenGrade = 452_308,
}

export enum MarryTab {
  home,
  ring,
  token,
  house,
}

/** All of them must be open. */
export const TAB_FUNCTIONS: readonly (readonly MarryFn[])[] = [
  [],
  [MarryFn.ring, MarryFn.ringSkills],
  [MarryFn.token, MarryFn.tokenGrades],
  [MarryFn.house],
];

export enum WedItem {
  ring = 1,
  token = 3,
  intimacy = 4,
}

export enum WedSkill {
  common = 1,
  exclusive = 2,
  token = 3,
}

export enum WedAnswer {
  yes = 1,
  no = 2,
}

export enum TokenView {
  level = 1,
  grade = 2,
}

export enum TokenAct {
  ready,
  active,
  locked,
}

/** In the order of the list. */
export enum RewardStatus {
  claimable,
  locked,
  claimed,
}

/** What the attribute popup lists. */
export enum WedSheet {
  house = 1,
  ring,
  intimacy,
  tokenLevels,
  tokenGrades,
  token,
}

export const MARRY_RULES = { instance: 113_302, tokenLevel: 20091, tokenGrade: 20092 };
/** Rings that may go with a proposal as gifts. */
export const MOST_GIFTS = 2;
