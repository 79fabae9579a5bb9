export {};

declare module '#m/net/EId' {
  interface Events {
    On_MAP_DATA_COMPLETE: [];
    On_MOVE_END: [];
  }
}
