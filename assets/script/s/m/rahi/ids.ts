/** The `DetailType` of a name plate's pieces. */
export const PLATE_DETAIL = 18;

export enum RahiFn {
  illusion = 14531,
  eggs = 14541,
  codex = 14551,
}

export enum RahiBadge {
  HS_Level_Tab = 444_100,
}

export enum RahiTab {
  beast,
  plate,
  illusion,
  eggs,
  codex,
}

export enum RahiForm {
  cute = 1,
  fierce,
}

export enum PlateWork {
  suit = 1,
  strengthen,
  star,
}

export enum SuitEffect {
  attributes = 1,
  percent,
  skill,
}

export enum FeedType {
  one = 1,
  toNextLevel,
}

/** The two growth lines of an illusion beast. */
export enum HSLine {
  evolution = 1,
  superEvolution,
}

export enum HSSkillType {
  active,
  learnt,
  superEvolution,
  exclusive,
  returnHp,
}

export enum Gift {
  aptitude = 1,
  ability,
}

/** The abilities that scale an alien beast's first and second skill. */
export const SKILL_ABILITIES = [1, 4] as const;
export const RAHI_RULES = { beast: 20175, codex: 20333, study: 20335, illusion: 111_300, eggs: 111_301 };
export const TOP_RARITY = 3;
