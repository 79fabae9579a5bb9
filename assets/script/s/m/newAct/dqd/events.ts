import type { S2CBuyFuDai, S2CGetFuDaiData, S2CGetNightData, S2CNightMake, S2CNightRewardLog } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    S2CGetFuDaiData: [reply: S2CGetFuDaiData];
    /** Its rewards are on the screen already. */
    S2CBuyFuDai: [reply: S2CBuyFuDai];
    S2CGetNightData: [reply: S2CGetNightData];
    S2CNightMake: [reply: S2CNightMake];
    S2CNightRewardLog: [reply: S2CNightRewardLog];
    /** Slots of that hunt's wheel have been filled. */
    On_XBSelectItem: [actId: number];
  }
}
