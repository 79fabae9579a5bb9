export enum FamCptFn {
  arena = 75,
  shop = 12010,
}

export enum FamCptBadge {
  FamCpt_Match = 464_051,
  FamCpt_Team,
  FamCpt_Prize,
}

export enum RankType {
  PLAYER = 1,
  FAMILY,
}

export const TEAM_SIZE = 3;
export const ARENA_RULES = 20133;
/** Beijing time, every day. */
export const ARENA_HOURS = { from: '10:00', until: '22:00' };
