import type {
  S2CActXunBaoAllTake,
  S2CActXunBaoDraw,
  S2CGetActXunBaoData,
  S2CGetActXunBaoInfo,
  S2CGetScoreXunBaoData,
  S2CGetXunBaoLog,
  S2CGetXunBaoScoreLog,
  S2CUpdateAmount,
  S2CXBExchange,
  S2CXBExchData,
  S2CZSRechXBInfo,
} from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetActXunBaoInfo: [reply: S2CGetActXunBaoInfo];
    On_S2CGetActXunBaoData: [reply: S2CGetActXunBaoData];
    On_S2CGetScoreXunBaoData: [reply: S2CGetScoreXunBaoData];
    /** A draw has been asked for. */
    On_C2SActXunBaoDraw: [actId: number];
    /** Also for a refusal, on which a wheel stops: test `Tag`. */
    On_S2CActXunBaoDraw: [reply: S2CActXunBaoDraw];
    On_S2CActXunBaoAllTake: [news: S2CActXunBaoAllTake];
    /** A page has shown its result, so the log may now tell it. */
    On_ActXunBaoDrawLog: [];
    On_S2CGetXunBaoLog: [reply: S2CGetXunBaoLog];
    On_S2CGetXunBaoScoreLog: [reply: S2CGetXunBaoScoreLog];
    On_uptActRankData: [news?: { ActId: number }];
    On_S2CXBExchData: [reply: S2CXBExchData];
    On_S2CXBExchange: [reply: S2CXBExchange];
    On_S2CZSRechXBInfo: [reply: S2CZSRechXBInfo];
    On_S2CUpdateAmount: [news: S2CUpdateAmount];
  }
}
