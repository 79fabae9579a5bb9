/** The phases of a season, in their order. */
export enum Stage {
  Unopen,
  Join,
  Allocate,
  JifenPre1,
  Jifen1,
  JifenPre2,
  Jifen2,
  JifenPre3,
  Jifen3,
  TaotaiPre,
  Taotai,
  TaotaiPre2,
  Taotai2,
  Over,
}

/** The phases of a knock-out round, in their order. */
export enum FinState {
  /** The round has not begun. */
  Ahead,
  Bet,
  Fight,
  FShow,
}

/** What the winner's box of a round shows. */
export enum BoxState {
  bet = 1,
  fight,
  decided,
  ahead,
}

export enum ZszzTab {
  own,
  zones,
  records,
  calendar,
}

/** The tabs of the knock-out window. */
export enum KnockTab {
  upper,
  lower,
  finals,
}

/** What a replay is asked by. */
export enum ReportType {
  race = 1,
  knockOut,
}

/** What a notice of the server is about. */
export enum ZsNotice {
  signUp = 1,
  race,
  qualifiers,
  knockOut,
  lastFour,
  winner,
}

/** In the attribute lists of champions, beside the looks of `RoleMD`. */
export enum ZsAttr {
  userId = 100,
  name = 113,
  world = 292,
  area = 294,
  head = 641,
  frame = 642,
  power = 9999,
  sect = 11_121,
}

/** Rows of `Cfg_ZSGodAttribute_Data`. */
export enum ZsSetting {
  winPoints = 8,
  lossPoints = 9,
  /** In ten-thousandths of the stake. */
  betRatio = 17,
  seasonLooks = 26,
  seasonPrizes = 27,
  /** The reward group of the award for taking part. */
  seasonAward = 28,
  matchesADay = 121_050,
  /** The losses after which a season's race is over. */
  revives = 121_051,
}

/** The rules behind the help buttons. */
export const ZSZZ_RULES = {
  race: 20_300,
  zones: 20_301,
  calendar: 20_304,
  knockOut: 20_308,
  hall: 20_311,
  prizes: 20_312,
};
export const ZSZZ_SHOP = { window: 2, type: 21 };
/** Bets are paid in it, and the tournament's shop takes it. */
export const ZSZZ_COIN = 88;
/** The notice under which a fight is shared to chat. */
export const ZSZZ_SHOUT = 121_050;

export const ROUNDS = 13;
export const LAST_ROUND = ROUNDS;
export const UPPER_ROUNDS = [1, 3, 5, 7, 9];
export const LOWER_ROUNDS = [2, 4, 6, 8, 10, 11, 12];
export const isUpper = (round: number) => UPPER_ROUNDS.includes(round);

/** A zone's id is its group times this, plus its number in the group. */
export const ZONE_GROUP = 10_000;
