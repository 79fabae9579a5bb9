import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_WT_Info: [reply: msg.S2CEntrustInfo];
    On_WT_WallData: [reply: msg.S2CGetEntrustWallList];
    On_WT_RelData: [reply: msg.S2CGetMyEntrustList];
    On_WT_Cancel: [reply: msg.S2CCancelEntrust];
    /** The whole list of the commission window; one entry of it. */
    On_EntrustUptInfo: [reply: msg.S2CEntrustList];
    On_EntrustUptData: [change: msg.S2CEntrustUptData];
    /** A commission has been given; it has been carried out. */
    On_EntrustReq: [reply: msg.S2CEntrustReq];
    On_EntrustResponse: [news: msg.S2CEntrustResponse];
  }
}
