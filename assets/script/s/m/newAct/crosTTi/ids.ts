export enum LadderFn {
  shop = 14412,
}

export enum LadderState {
  /** In preparation, or announced as soon as the times are known. */
  ahead = -1,
  preparing = 0,
  announced = 1,
  soon = 2,
  running = 3,
  over = 4,
  closed = 5,
}

export const LADDER_RULES = { page: 20601, records: 20602, ranking: 20603, box: 20605, tries: 20606 };
/** The row of `Cfg_LimitTimes` for the ladder's challenges. */
export const LADDER_LIMIT = 30012;
export const LADDER_SHOP = { window: 2, type: 92 };
export const LADDER_TOKEN = 121_900;
/** Whoever holds this place or a better one fights with both teams. */
export const BOTH_TEAMS_FROM = 100;
/** The item whose picture stands for the plain dragon. */
export const PLAIN_DRAGON_ITEM = 2_600_040;
