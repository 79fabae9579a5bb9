export {};

declare module '#m/net/EId' {
  interface Events {
    /** `QMDJM.qmdjData` is new. */
    On_QMDJ_Data: [];
  }
}
