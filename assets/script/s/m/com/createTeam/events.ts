import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetTeams: [reply: msg.S2CGetTeams];
    On_S2CTeamInfo: [reply: msg.S2CTeamInfo];
    On_S2CCreateTeam: [reply: msg.S2CCreateTeam];
    On_S2CJoinTeam: [reply: msg.S2CJoinTeam];
    On_S2CLeaveTeam: [reply: msg.S2CLeaveTeam];
    On_S2CDisbandTeam: [reply: msg.S2CDisbandTeam];
    On_S2CKickTeam: [reply: msg.S2CKickTeam];
    /** After any of the three above. */
    On_S2CLeaveTeamOut: [];
    On_S2CInviteTeamInfo: [invitation: msg.S2CInviteTeamInfo];
    On_S2CGetTeamInviteList: [reply: msg.S2CGetTeamInviteList];
    /** The leader's fight is to start now. */
    On_CTeamFgt: [functionId: number];
    On_CTeamShout: [
      functionId: number,
      key1: number,
      key2: number,
      isCross: number | boolean,
      teamId: number,
      channel: number,
      key4: number,
    ];
  }
}
