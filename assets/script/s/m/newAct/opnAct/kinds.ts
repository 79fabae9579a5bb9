/** The kinds of the activities of a server's first days, and of those that come now and then. */
export enum OpeningKind {
  oneRecharge = 122_000,
  dailyRecharge,
  loginGift,
  fightPower,
  levelGift,
  carnival,
  carnivalTheme,
  carnivalPart,
  sevenDays,
  day,
  dayFirst,
  dayTiers,
  rebates,
  rebatePart,
  extraDrop,
  merged,
  openingGift,
  theme,
}

/** The title of the row that shows what tomorrow brings. */
export const TOMORROW = '明日登录可领';
/** The function that leads a player to a higher VIP level. */
export const VIP_FN = 405;
