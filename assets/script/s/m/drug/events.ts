export {};

declare module '#m/net/EId' {
  interface Events {
    On_Drug_Change: [];
    On_GodDrug_Change: [];
  }
}
