import type { S2CZsAllRank, S2CZsGiveStar } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The state record has come. */
    On_CfgInfo: [];
    /** The season is in another stage. */
    On_StateInfo: [];
    On_ZszzClose: [];
    /** The popups around the tournament's window close. */
    On_SubClose: [];
    /** The player's zone is known. */
    On_Region: [];
    On_SignUp: [];
    On_CheckSignUp: [];
    On_ScoreRaceInfo: [];
    On_ScoreRaceMatch: [];
    On_ScoreRaceMyRank: [];
    On_ScoreRaceTopRank: [];
    /** The ranking of a zone has come. */
    On_ScoreRaceRank: [];
    /** The player's own fights have come. */
    On_ScoreRaceReport: [];
    On_S2CZSScoreRaceReceiveReward: [];
    /** A round of the knock-out, or a phase of it, has begun. */
    On_FinStateInfo: [];
    On_GainstInfo: [];
    /** Closes the list of a pairing's fights. */
    On_CloseReport: [];
    On_ReportNum: [fights: [reportKey: string, count: number]];
    On_ZsBetInfo: [];
    On_UpZsBet: [];
    On_SupportRate: [];
    On_AllRankInfo: [places: S2CZsAllRank];
    On_GiveStar: [like: S2CZsGiveStar];
    On_AllSession: [];
    On_RegionRed: [];
  }
}
