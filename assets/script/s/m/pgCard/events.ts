export {};

declare module '#m/net/EId' {
  interface Events {
    On_WeekCardPrize: [];
    On_MonthCardPrize: [];
    On_LifeCardPrize: [];
    On_PGCard_Close: [];
  }
}
