/** Kinds of monsters in the dragon vein, as the rows of `Cfg_SYLM_Monster` have them. */
export enum MonsterType {
  Xsxy = 1,
  Bytl,
  Sjyj,
  Sxkm,
  Jtyw,
  Mhzyjy,
}

export const MONSTER_NAMES: Record<number, string> = {
  [MonsterType.Xsxy]: '巡山小妖',
  [MonsterType.Bytl]: '百妖统领',
  [MonsterType.Sjyj]: '三界妖将',
  [MonsterType.Sxkm]: '嗜血狂魔',
  [MonsterType.Jtyw]: '九天妖王',
  [MonsterType.Mhzyjy]: '魔化阵营精英',
};

/** Rows of `Cfg_SYLM_Attribute`. */
export enum VeinSetting {
  /** Seconds and the anger that comes with them. */
  growth = 5,
  normalRewards = 7,
  eliteRewards = 8,
  eliteKillRewards = 9,
  resetPrices = 11,
  fewEncouragements = 12,
  encouragePrice = 13,
  eliteRules = 16,
}

export const VEIN_RULES = 20_261;
/** The anger at which the vein opens. */
export const FULL_ANGER = 100;

/** Refusals of the domain's server. */
export const VEIN_TAG = {
  over: 124_300,
  slain: 124_301,
  noChallenges: 124_302,
  unfit: 124_303,
  encouraged: 124_304,
  noResets: 124_305,
};
