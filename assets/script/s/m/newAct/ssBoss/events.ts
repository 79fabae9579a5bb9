export {};

declare module '#m/net/EId' {
  interface Events {
    On_Act_SSBOSS_DATAUP: [actId: number];
    On_Act_SSBOSS_BuyTimes: [];
  }
}
