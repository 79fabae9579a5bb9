import type { NearbyTarget, S2CNBAFrame, S2CNBAMatch } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_NBALastWin: [];
    On_NBAFinalData: [];
    On_NBAFrame: [hall: S2CNBAFrame];
    On_NBAMatch: [match: S2CNBAMatch];
    On_NBAPreScore: [];
    On_S2CNearbyTarget: [];
    /** A head of a nearby list was tapped. */
    On_NearbyTarget: [target: NearbyTarget];
    /** The scene of an activity was left. */
    On_SevtLeaveEnd: [actId: number];
    /** The role went for somebody, and no fight came of it. */
    On_FaildFight: [];
  }
}
