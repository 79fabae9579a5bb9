import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { SceneTeam, TeamMember } from '#types/proto';
import { CTeamM } from '../CTeamM';
import { CTeamN } from '../CTeamN';
import { CTInvite } from './CTInvite';

/** A seat of the own team. Anybody may invite to an empty one; the leader may remove a member. */
export class CTRole extends CmpBse {
  slot!: Node;
  leaderMark!: Node;
  inviteBtn!: Node;
  kickBtn!: Node;

  private functionId = 0;
  private teamId = 0;
  private member: TeamMember | null = null;

  uptDt(
    functionId: number,
    _key1: number,
    _key2: number,
    isLeader: boolean,
    team: SceneTeam,
    member: TeamMember | null,
    _key3 = 0,
  ): void {
    this.functionId = functionId;
    this.teamId = team.TeamId;
    this.member = member;
    CTeamM.I.uptTM(this.slot, member, functionId);
    this.leaderMark.active = member !== null && CTeamM.I.inTm(team, member.UserId).isLeader;
    this.inviteBtn.active = !member;
    this.kickBtn.active = isLeader && member !== null && !this.leaderMark.active;
  }

  invite(): void {
    CTInvite.Show(this.functionId);
  }

  kick(): void {
    if (this.member) CTeamN.I.c_Kick(this.teamId, this.member.UserId);
  }
}
