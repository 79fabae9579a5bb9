import type { Row } from '#m/cfg/Config';
import type {
  S2CActXunBaoAllTake,
  S2CActXunBaoDraw,
  S2CGetActXunBaoData,
  S2CGetActXunBaoInfo,
  S2CGetScoreXunBaoData,
  S2CGetWishXunBaoData,
  S2CGetXunBaoLog,
  S2CGetXunBaoScoreLog,
  S2CUpdateAmount,
  S2CXBExchange,
  S2CXBExchData,
  S2CZSRechXBInfo,
  WishPrize,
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
    /** The player has confirmed an exchange. */
    On_XBExchTipSubmit: [row: Row<'Cfg_ActXunExchange'>, count: number];
    On_S2CXBExchange: [reply: S2CXBExchange];
    On_S2CZSRechXBInfo: [reply: S2CZSRechXBInfo];
    /** What the dragon board's bag holds; it has been emptied. */
    On_S2CSeDTemBagList: [items: readonly { ItemId: number; ItemNum: number }[]];
    On_S2CSeDTemBag: [];
    On_S2CUpdateAmount: [news: S2CUpdateAmount];
    On_S2CGetWishXunBaoData: [reply: S2CGetWishXunBaoData];
    On_S2CGetWishList: [];
    On_S2CSelectWishReward: [];
    /** The player has picked a wish in the list of them. */
    On_WishXB_rwdSlt: [row: WishPrize, actId: number];
  }
}
