/** The functions that lead into the divine domain. */
export enum DomainFn {
  domain = 14_301,
  vein = 14_308,
  search = 14_309,
  activities = 14_310,
  shop = 123_000,
}

/** The buttons beside the domain's map. */
export enum DomainBadge {
  Menu_SaiJi = 492_001,
  Menu_PaiHang,
  Menu_ShenWei,
  Menu_HuoDong,
  Menu_ZhiNan,
}

/** Messages with the rules, by their rows of `Cfg_ClientMsg`. */
export const DOMAIN_RULES = {
  welcome: 20_153,
  godPosition: 20_180,
  city: 20_114,
  income: 20_290,
  ranks: 20_359,
  wishes: 20_236,
  pass: 20_237,
};

export const DOMAIN_ITEM = {
  /** War merit. It lies in the role's attributes. */
  merit: 78,
  /** The relic essence that altars and cities yield. */
  essence: 2_501_002,
  /** They restore action points. */
  smallOrder: 2_501_011,
  greatOrder: 2_501_012,
  /** Stands for bought action points in a list of gains. */
  points: 2_501_013,
  chest: 2_501_101,
  // Each gives a buff.
  tirelessness: 2_502_013,
  horn: 2_502_017,
  swiftness: 2_502_019,
  thrift: 2_502_030,
};

/** Rows of `Cfg_GodBuff`. */
export enum DomainBuff {
  /** Operations need no action points. */
  tireless = 1301,
  /** Weakens those who guard against the player. */
  horn = 1701,
  /** Land can be taken although the points are short. */
  swift = 1901,
  /** Operations cost fewer points. */
  thrifty = 3001,
}

/** The type of the buff that lasts as long as the dragon vein. */
export const VEIN_BUFF = 16;

/** Templates of reports, by their rows of `Cfg_GodMail`. */
export enum ReportKind {
  altar = 1,
  reward,
  eliteKill,
}

/** Refusals of the domain's server. */
export const DOMAIN_TAG = {
  closed: 123_000,
  notBordering: 123_001,
  fewPoints: 123_002,
  protected: 123_003,
  altarLimit: 123_004,
  lowPosition: 123_005,
  noPurchases: 123_006,
  occupied: 123_007,
  notHeld: 123_008,
  truce: 123_009,
  ownLand: 123_011,
  /** The domain's server does not know the player any more. */
  lost: 58_306,
};

export const CAMPS = [1, 2, 3, 4];
