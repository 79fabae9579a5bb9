import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { ProtoId, type S2CGetTeams, type S2CTeamInfo } from '#types/proto';
import { CTeamM } from './CTeamM';
import type { InviteKind, TeamTarget } from './ids';

/** The messages of the teams of team scenes. */
export class CTeamN extends NetBse {
  static get I(): CTeamN {
    return single(CTeamN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CGetTeams_ID, this.onTeams);
    this.hear(ProtoId.S2CTeamInfo_ID, this.onTeamInfo);
    this.hearDone(ProtoId.S2CCreateTeam_ID, EId.On_S2CCreateTeam);
    this.hearDone(ProtoId.S2CJoinTeam_ID, EId.On_S2CJoinTeam);
    this.hearDone(ProtoId.S2CLeaveTeam_ID, (reply) =>
      this.drop(reply.FuncId, () => bus.onE(EId.On_S2CLeaveTeam, reply)),
    );
    this.hear(ProtoId.S2CDisbandTeam_ID, (reply) =>
      this.drop(reply.FuncId, () => bus.onE(EId.On_S2CDisbandTeam, reply)),
    );
    this.hear(ProtoId.S2CKickTeam_ID, (reply) => this.drop(reply.FuncId, () => bus.onE(EId.On_S2CKickTeam, reply)));
    this.hear(ProtoId.S2CInviteTeamInfo_ID, EId.On_S2CInviteTeamInfo);
    this.hear(ProtoId.S2CGetTeamInviteList_ID, EId.On_S2CGetTeamInviteList);
  }

  c_Teams(...[FuncId, Key1, Key2, Key3, , Key4]: TeamTarget): void {
    CTeamM.I.refTime[FuncId] = Now();
    this.send(ProtoId.C2SGetTeams_ID, { FuncId, Key1, Key2, Key3, Key4 });
  }

  c_CeateTm(FuncId: number, Key1: number, Key3: number, FightLimit: number, Key2: number, Key4 = 0, Key5 = 0): void {
    this.ask(ProtoId.C2SCreateTeam_ID, { FuncId, Key1, Key2, Key3, Key4, Key5, FightLimit });
  }

  c_JoinTm(TeamId: number, JoinType = 0): void {
    this.ask(ProtoId.C2SJoinTeam_ID, { TeamId, JoinType });
  }

  c_LeaveTm(TeamId: number): void {
    this.ask(ProtoId.C2SLeaveTeam_ID, { TeamId });
  }

  c_Kick(TeamId: number, UserId: number): void {
    this.ask(ProtoId.C2SKickMember_ID, { TeamId, UserId });
  }

  c_InviteList(FuncId: number, Kind: InviteKind): void {
    this.send(ProtoId.C2SGetTeamInviteList_ID, { FuncId, Kind });
  }

  c_InviteTm(TeamId: number, UserId: number, Kind: InviteKind): void {
    this.ask(ProtoId.C2SInviteTeam_ID, { TeamId, UserId, Kind });
  }

  c_refuse(TeamId: number, FuncId: number): void {
    this.send(ProtoId.C2SRefuseTeam_ID, { TeamId, FuncId });
  }

  c_SetTeamFv(TeamId: number, FightLimit: number): void {
    this.ask(ProtoId.C2SSetTeamFv_ID, { TeamId, FightLimit });
  }

  private onTeams(reply: S2CGetTeams): void {
    CTeamM.I.FBTeams[reply.FuncId] = reply.Teams;
    E.I.onE(EId.On_S2CGetTeams, reply);
  }

  private onTeamInfo(reply: S2CTeamInfo): void {
    const { FuncId, Team } = reply;
    const model = CTeamM.I;
    model.FBMyTeam[FuncId] = Team?.TeamId ? { team: Team, players: Team.Players } : null;
    if (reply.BuffSkill.length) model.buffSkill[FuncId] = reply.BuffSkill;
    model.hideAutoFgt[FuncId] = reply.HideAutoFgt;
    model.hideFgtBtn[FuncId] = reply.HideFgtBtn;
    E.I.onE(EId.On_S2CTeamInfo, reply);
  }

  private drop(functionId: number, tell: () => void): void {
    CTeamM.I.FBMyTeam[functionId] = null;
    CTeamM.I.setFgtLeftT(functionId, 0);
    tell();
    E.I.onE(EId.On_S2CLeaveTeamOut);
  }
}
