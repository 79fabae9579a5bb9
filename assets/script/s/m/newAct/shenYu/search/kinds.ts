/** The reward of a kind of task, of a site and of a level. */
export enum ExploreRewardState {
  /** The player has taken no part. */
  Null,
  /** It can be claimed once nothing is left to do. */
  Join,
  Received,
}

/** Rows of `Cfg_SYExplore`. */
export enum SearchSetting {
  fightTime = 1,
  /** How many figures stand for the partners who fight a boss. */
  figures = 3,
  sealsOfOne,
  sealReward,
  lockTime,
  collectTime,
  fightPause = 12,
  places,
  showsGo,
}

/** Messages with the rules, by their rows of `Cfg_ClientMsg`. */
export const SEARCH_RULES = { boss: 20_319, lineup: 124_200, wells: 20_321, collect: 20_323, ranks: 20_324 };

/** Refusals. */
export const SEARCH_TAG = { gone: 124_201, placed: 124_202, taken: 124_203, full: 124_204, busy: 124_205 };
