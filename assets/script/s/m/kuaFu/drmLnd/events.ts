import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_HJ_LevelState: [reply: msg.S2CGetIllusionsByTabId];
    On_HJ_UptIllusionData: [reply: msg.S2CIllusionData];
    On_HJ_UptChapterData: [];
    On_HJ_ShowGK: [type: number, chapterId: number];
    On_HJ_UptGK: [record: msg.IllusionCheckPoint, index: number];
    On_HJ_SweepFgt: [reply: msg.S2CIllusionSweep];
    On_HJ_UptTeamList: [reply: msg.S2CIllusionTeamList];
    On_HJ_UptMyTeam: [own: msg.S2CIllusionMyTeam];
    On_HJ_CreateTeam: [];
    On_HJ_JoinTeam: [];
    On_HJ_ExitTeam: [];
    On_HJ_DelTeam: [];
    On_HJ_CanInviteList: [reply: msg.S2CGetIllusionCanInviteList];
    On_HJ_Invite: [reply: msg.S2CIllusionTeamInvite];
  }
}
