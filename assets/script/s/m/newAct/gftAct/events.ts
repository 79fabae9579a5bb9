export {};

declare module '#m/net/EId' {
  interface Events {
    On_OneSec_Getted: [actId: number];
    On_Up_LNXG_Info: [actId: number];
    On_Up_LNXG_GetReward: [];
    On_Up_ZXTP_Info: [actId: number];
    On_Up_ZXTP_GetReward: [];
  }
}
