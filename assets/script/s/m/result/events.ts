import type { S2CPrizeReport } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_PrizeReport: [report: S2CPrizeReport];
    /** A fight was swept instead of played. */
    On_JJC_Second: [];
    On_FightEnd_NoShowPanel: [];
    /** `closed`: the player has left the result; else they have pressed its "next" or "retry". */
    On_FgtRst_Submit: [battleType: number, closed: boolean];
    On_FgtRst_LeftTimeOver: [battleType: number, won: boolean];
    On_BattleResult_ClosePanel: [];
    /** The result of a family fight has gone. */
    On_FamGt_Rst: [];
    /** The player's run in the extreme survival is over. */
    On_Exit_Jxsc: [];
    On_Nearby_Show: [shown: boolean];
    On_HJ_GiveUpTeam: [];
    On_Sect_CheckRed: [];
  }
}
