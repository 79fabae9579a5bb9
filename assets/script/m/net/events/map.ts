export {};

declare module '#m/net/EId' {
  interface Events {
    On_MAP_DATA_COMPLETE: [];
    On_MOVE_END: [];
    /** The own figure is about to be set up for a new map. */
    On_CLIENT_MEROLE_REFRESH_BEGAN: [];
  }
}
