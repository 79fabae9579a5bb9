import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { canClick } from '#m/uts/callGuards';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import { ClaM } from '#s/m/claWar/ClaM';
import type { TeamMember } from '#types/proto';
import { CTeamM } from '../CTeamM';
import { CTeamN } from '../CTeamN';
import { InviteKind } from '../ids';

const AGAIN_SECONDS = 5;

/** A player who can be invited. */
export class CTInviteIt extends CmpBse {
  head!: RHead;
  vip!: Node;
  who!: Label;
  power!: Label;

  private functionId = 0;
  private kind = 0;
  private member?: TeamMember;

  setDt(functionId: number, kind: InviteKind, member: TeamMember): void {
    this.functionId = functionId;
    this.kind = kind;
    this.member = member;
    this.node.name = `player${member.UserId}`;
    this.who.string = WorldStrFormat(member.World) + member.Nick;
    this.power.string = ConvertNum(member.FightValue);
    this.head.HdOtherS(member.ShowHead, member.ShowHeadFrame);
    NodVip.setVipItem(this.vip, member.VipLevel, member.HideVIP);
  }

  invite(): void {
    const { member, kind } = this;
    const team = CTeamM.I.FBMyTeam[this.functionId]?.team;
    if (!team || !member?.UserId || kind <= 0) return;
    const refusal = this.refusal(member);
    if (refusal) MsgToast.ShowWithColor(refusal);
    else CTeamN.I.c_InviteTm(team.TeamId, member.UserId, kind);
  }

  private refusal({ UserId, LogoutTime }: TeamMember): string {
    if (CTeamM.I.isFull(this.functionId)) return '队伍成员已满';
    // By the player, since rows are recycled.
    const wait = canClick(`CTIvtNode${UserId}`, AGAIN_SECONDS);
    if (wait > 0) return `${wait}秒后可再次邀请`;
    return this.kind === InviteKind.clan && ClaM.I.isLongOffline(LogoutTime) ? ClaM.I.offlineTip : '';
  }
}
