/** The two shops that share a window. */
export enum SHOPTYPE {
  /** The secret mall. */
  SHENMI,
  SHENYU,
}

/** The dungeon bosses: of the outer domain, at the pass, and of the inner domain, in the temple. */
export enum SYFB_TYPE {
  GQ = 1,
  TG,
}

export enum SYStage {
  /** The outer domain. */
  WY = 1,
  /** The inner domain. */
  NY,
  /** The truce before the end. */
  SY_OVER,
  SY_CLOSE,
}

export enum SYFBStage {
  Normall,
  GQ,
  TG,
  GQ_PREPARE,
  TG_PREPARE,
  GQ_OVER,
  TG_OVER,
}

/** The pages of the guide book. */
export enum ZNPage {
  WY = 1,
  GQ,
  NY,
  TG,
}

export enum SYDetailStage {
  Normall,
  WYFZ,
  GXZJ,
  /** The rests after the two dungeons. */
  CJQ_1,
  NY,
  YDTG,
  CJG_2,
  /** The settlement. */
  JS,
}
