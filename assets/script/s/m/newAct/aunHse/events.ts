import type { S2CAllAucSimData, S2CAucGoodsList, S2CAuctionInfo, S2CGetBiddingLog } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CAllAucSimData: [list: S2CAllAucSimData];
    On_S2CAuctionInfo: [auction: S2CAuctionInfo];
    On_S2CAucGoodsList: [changes: S2CAucGoodsList];
    On_S2CGetBiddingLog: [log: S2CGetBiddingLog];
  }
}
