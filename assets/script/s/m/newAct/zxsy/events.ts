declare module '#m/net/EId' {
  interface Events {
    /** The lucky turntable: its slots, and the result of a turn. */
    On_S2CZxlcInfo: [];
    On_S2CZxlcDraw: [];
  }
}

export {};
