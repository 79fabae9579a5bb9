export {};

declare module '#m/net/EId' {
  interface Events {
    /** The dragon's data has come. */
    On_SLStarUp: [];
    On_SSLMosaic: [];
    On_SLSoulFJ: [];
    On_SOUL_LEVEL_UP: [];
    On_DrgWshData: [];
    On_DrgWsh_UpdateState: [];
    On_DrgMby_UpdateBuyCount: [];
  }
}
