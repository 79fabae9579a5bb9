export {};

declare module '#m/net/EId' {
  interface Events {
    On_YJAct: [];
    On_YJCoreWear: [];
    On_EquipCompose: [funcId: number];
    On_EquipUpLev: [funcId: number];
    /** The soldier souls have arrived or changed. */
    On_YJBHData: [];
  }
}
