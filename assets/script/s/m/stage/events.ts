import type { S2CAFKGetBuyInfo } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The wheel must show the server's state anew. */
    On_Int_GKRun: [];
    /** The prizes of a spin; none when it was refused. */
    On_GK_Drawn: [prizeIds: number[]];
    On_GK_Rank: [];
    /** A badge that reads a flag of the stage line may have changed. */
    On_RedDot_Need_Check: [];
    On_AFK_BuyInfo: [terms: S2CAFKGetBuyInfo];
    On_AFK_Collected: [];
  }
}
