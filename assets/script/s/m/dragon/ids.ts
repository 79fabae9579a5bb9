export enum DragonFn {
  advent = 140,
  dragon = 16000,
  cultivation = 16001,
  wish = 16004,
  soulBag = 16005,
  decompose = 16006,
  exchange = 111_250,
}

export enum DragonBadge {
  Dragon_Wish = 444_050,
  Dragon_Slots,
  Dragon_Raise,
  Dragon_Advent,
}

export enum DragonTab {
  cultivation,
  stars,
  souls,
}

export enum SoulBagTab {
  bag,
  decompose,
}

export enum FeedMode {
  single = 1,
  oneKey = 2,
}

/** What a soul's tip is opened for. */
export enum TipMode {
  choose,
  plain,
  compare,
  details,
  inlaid,
}

/** The buttons under a soul. */
export enum SoulButtons {
  none,
  change,
  inlaid,
  levelUp,
  inlay,
}

export const DRAGON_RULES = { cultivation: 20223, stars: 20224, souls: 20225, levelUp: 20231, wish: 111_250 };
export const WISH_ACT = 62001;
export const DRAGON_EGG = 111_250;
export const EXCHANGE_MALL = 61;
export const SOUL_BAG_SIZE = 200;
export const SOUL_BAG_FULL = 59516;
export const SLOTS = [1, 2, 3, 4, 5];
/** The `SoulType` of experience souls. */
export const EXP_SOUL = 101;
/** The `DetailType` of a soul that has a skill. */
export const SKILL_SOUL = 23;
/** From this quality on a soul is not destroyed unasked. */
export const PRECIOUS = 5;
export const NODES = 10;
