export {};

declare module '#m/net/EId' {
  interface Events {
    On_WZTZ_Data_Change: [];
    On_WZTZ_Compose: [instanceId: string];
    /** The window shows another suit. */
    On_WZTZ_Id_Change: [suitId: number];
  }
}
