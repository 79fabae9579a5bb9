export {};

declare module '#m/net/EId' {
  interface Events {
    On_S2CCpsRPGetCfgInfo: [];
    On_S2CCpsRPPlayerData: [];
    On_S2CCpsRPPlayerJoin: [];
    On_S2CCpsRPPlayerSwitch: [];
    On_S2CCpsRPPlayerExchange: [];
    On_LHB_selectedSer: [playerId: number];
    On_S2CRedBag: [];
    /** The channel has reported a subscription state. */
    On_Vesk_State: [];
  }
}
