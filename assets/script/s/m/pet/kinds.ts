import type { Pet2 } from '#types/proto';

export enum PetTab {
  main,
  skills,
  devour,
  awakening,
  totems,
}

export enum RaisingTab {
  level,
  wash,
  rebirth,
}

export enum CodexTab {
  cards,
  fragments,
}

export enum RecyclingTab {
  reset,
  undoDevour,
  release,
  undoAwakening,
  conversion,
}

/** The `Type` of a devour request. */
export enum DevourKind {
  pets = 0,
  pill = 1,
}

/** Which growth the success popup celebrates. */
export enum GrowthKind {
  quality = 0,
  awakening = 1,
}

export type BeforeAndAfter = readonly [before: Pet2, after: Pet2];

/** What washing raises, in the order of the bars. Each has its cap under the same name after "Max". */
export const TALENTS = ['ATalent', 'DTalent', 'HTalent', 'Grow'] as const;
export type Talent = (typeof TALENTS)[number];
export const TALENT_NAMES = ['攻击资质', '防御资质', '生命资质', '成长'];

export const SKILL_BOOK_TYPE = 13;
export const SKILL_BOOK_SHOP = 3;
export const RULES = { pets: 20_078, devour: 20_073 };
