export enum KuaFuFn {
  survival = 816,
  relic = 817,
  cityWar = 818,
}

export enum KuaFuTab {
  survival,
  relic,
  cityWar,
  dreamLand,
  provinces,
}

/** Rows of `Cfg_ClientMsg`. */
export const RULES = { survival: 20_062, cityWar: 20_093, relic: 118_000 };
