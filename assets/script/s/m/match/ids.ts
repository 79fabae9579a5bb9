export enum MatchFn {
  arena = 72,
  peak = 73,
  king = 74,
}

export const ARENA_RULES = 118_200;
export const KING_RULES = 20019;
/** The row of `Cfg_LimitTimes` for the arena's challenges. */
export const ARENA_LIMIT = 30004;
/** The opponent has moved on the ladder. */
export const STALE_OPPONENT = 11005;
export const ARENA_RANKING = { Type: 1, Param: 140 };
export const HONOUR_ITEM = 52;
/** From this rank up the first three may be challenged. */
export const PODIUM_REACH = 100;

export enum KingPhase {
  open,
  settling,
  closed,
  unqualified,
}

export enum KingRanking {
  current,
  week,
}

export enum KingPay {
  jade = 1,
  ingots = 2,
}
