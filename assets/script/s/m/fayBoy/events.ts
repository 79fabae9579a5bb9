export {};

declare module '#m/net/EId' {
  interface Events {
    On_GetPartner: [partnerId: number, type: number];
    On_UnlockNewPartner: [partnerId: number, type: number];
    /** A level-up or a stage-up is stored. */
    On_FayBoyUP: [];
    On_FayBoySel: [partnerId: number];
    On_DrugBaseGet: [];
    On_DrugBaseEat: [drugClass: number, type: number, count: number];
    On_ToyMaster_Change: [];
  }
}
