export {};

declare module '#m/net/EId' {
  interface Events {
    On_Net_Open: [];
    /** An opening has failed, and the next will be tried. */
    On_Net_Retry: [];
    On_Net_Lost: [];
    /** A request was made after the loss and has not been sent. */
    On_Net_Refused: [messageId: number];
  }
}
