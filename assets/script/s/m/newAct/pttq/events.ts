export {};

declare module '#m/net/EId' {
  interface Events {
    On_Act_PTTQ_InfoUP: [actId: number];
    On_Act_PTTQ_GetGift: [];
  }
}
