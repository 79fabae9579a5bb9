import type {
  S2CActScore,
  S2CActShopBuy,
  S2CActTurntabDraw,
  S2CGetActRankData,
  S2CGetActReachInfo,
  S2CGetTurntabDrawLog,
  S2CReceiveActReachReward,
  S2CTabGearPrizeState,
  S2CTurnTabGearPrize,
} from '#types/proto';
import type { RushEndData } from './records';

declare module '#m/net/EId' {
  interface Events {
    On_Act_Rank: [reply: S2CGetActRankData];
    On_ActRushEnd: [result: RushEndData];
    On_ActShopBuy: [reply: S2CActShopBuy];
    On_S2CActScore: [score: S2CActScore];
    On_ActReachInfo: [reply: S2CGetActReachInfo];
    On_S2CReceiveActReachReward: [reply: S2CReceiveActReachReward];
    On_S2CActTurntabDraw: [reply: S2CActTurntabDraw];
    On_S2CGetTurntabDrawLog: [reply: S2CGetTurntabDrawLog];
    On_S2CTabGearPrizeState: [reply: S2CTabGearPrizeState];
    On_S2CTurnTabGearPrize: [reply: S2CTurnTabGearPrize];
  }
}
