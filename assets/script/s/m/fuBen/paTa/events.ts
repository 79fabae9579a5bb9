import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_TX_Rank: [reply: msg.S2CAllRank];
    On_TowerAll_Rank: [reply: msg.S2CAllRank];
    On_JianHun_DayPrize: [];
    On_TianXian_Join: [];
    On_Tower_NexLayer: [];
    /** The run is over, or about to be. */
    On_Tower_Leave: [];
  }
}
