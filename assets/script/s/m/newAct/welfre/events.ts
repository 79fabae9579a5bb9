export {};

declare module '#m/net/EId' {
  interface Events {
    On_Sign_Data: [];
    On_Sign_Over: [];
    On_S2CMakeUpSign: [tag: number];
    On_S2CTotalSignPrize: [tag: number];
  }
}
