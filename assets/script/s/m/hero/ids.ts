import { RId } from '#s/m/redDot/RId';

export enum HeroFn {
  skins = 14123,
}

export enum HeroBadge {
  /** A tab's badge is this plus its index. */
  Hero_Tab = 444_000,
  Hero_GodSkill = 444_010,
}

export enum HeroTab {
  hero,
  level,
  grade,
  star,
  saint,
  equipment,
}

export enum HERO_STATUS {
  /** Not activated. */
  UNUSE,
  IDLE,
  USE,
}

export enum EquipWork {
  forge = 1,
  strengthen,
  refine,
}

export enum WeaponState {
  locked,
  chosen,
  unlocked,
}

/** The badges of a hero's page. An equipment part has its own number; a passive skill has `skill` plus its slot. */
export enum HeroControl {
  skin = 11,
  groupSkill,
  array,
  bond,
  activate,
  skill = 20,
}

export const heroBadge = (heroId: number, control: number) => RId.Hero_Start - 1 + 100 * heroId + control;

export const HERO_PARTS = [1, 2, 3, 4];
export const HERO_RULES = { hero: 20158, equipment: 20159, weapons: 20285 };
/** The experience that one use of a battle array's item gives. */
export const ARRAY_EXP_A_USE = 10;
export const TOP_SKILL_LEVEL = 10;
