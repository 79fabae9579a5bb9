export enum SwordFn {
  /** The sword-soul tower. */
  tower = 112_050,
}

export enum SwordTab {
  souls,
  synthesis,
  catalogue,
  formation,
}

export enum SwordBadge {
  Sword_Slots = 448_050,
}

/** The `ConditionFunc`s that unlock a formation. */
export enum ZhenCondition {
  level = 2,
  stage = 4,
  vip = 19,
  item = 27,
}

export const SWORD_RULES = { souls: 112_050, synthesis: 112_051, catalogue: 112_052 };
export const SYNTHESIS_FLOOR = 30;
export const CATALOGUE_FLOOR = 100;
export const EXP_PER_USE = 10;
export const REPORT = { souls: 'swordsoul', catalogue: 'Tulu' };
export const RARE_QUESTION = 'SwordSoulResolve';
