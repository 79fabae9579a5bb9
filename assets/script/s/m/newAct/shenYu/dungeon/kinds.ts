/** What a site is for; the tables hold these numbers. */
export enum FBGridType {
  Start = 1,
  Field,
  Boss,
}

export enum SYNotType {
  ply = 1,
  boss,
}

/** The rankings of the two dungeons: of the sides, and of single players. The prize table's events have these numbers. */
export enum SYACT_TYPE {
  GQ_SIDE = 1,
  TG_SIDE,
  GQ_SELF,
  TG_SELF,
}
