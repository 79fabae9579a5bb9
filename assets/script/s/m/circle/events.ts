export {};

declare module '#m/net/EId' {
  interface Events {
    /** A circle was activated or has a new level, or all circles have come. */
    On_UpdateFzLvUp: [];
    On_UpdateFzStageUp: [];
  }
}
