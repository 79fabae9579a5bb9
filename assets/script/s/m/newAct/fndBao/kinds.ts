/** What a rank board says of its values. The camps' boards also tell who may climb them. */
export enum XBRK_TYPE {
  XunBao,
  Normall,
  DuoBao,
  DqdCamp1,
  DqdCamp2,
}

/** The kinds of the rankings that are children of a hunt. */
export enum RankChild {
  hunt = 70,
  score = 77,
}

/** The kinds of the score hunts and their like, and the treasure hunts' container. */
export enum HuntKind {
  treasure = 510,
  wish = 120_001,
  jadeSnatch,
  score,
  jadeRank,
}

/** Of a draw's kinds, from 1. */
export const DRAWS = [0, 1, 10, 50];
/** A prize that is a share of the pool. */
export const POOL_SHARE = 4;
