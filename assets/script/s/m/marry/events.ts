export {};

declare module '#m/net/EId' {
  interface Events {
    /** The own proposal is answered; another player's has come. */
    On_Marry_Porpose: [];
    On_Marry_PorNotify: [];
  }
}
