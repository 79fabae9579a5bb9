import { escapeRichText, type Node, type RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { SetGrey } from '#m/uts/sprites';
import { metOrNot, tinted } from '#m/uts/tints';
import { TEAM_SIZE, TeamTab } from '#s/m/com/createTeam/ids';
import { fullName, GREEN } from '#s/m/sect/texts';
import type { IllusionTeam } from '#types/proto';
import { DrmLndM, leaderOf } from '../../DrmLndM';
import { DrmLndN } from '../../DrmLndN';
import type { Place } from '../../ids';

function refusalOf(team: IllusionTeam): string {
  if (DrmLndM.I.haveTm()) return '离队后可加入';
  if (team.Users.length >= TEAM_SIZE) return '队伍已满员';
  return DrmLndM.I.inTm(team).exist ? '已加入队伍' : '';
}

/** A team that waits at a checkpoint. */
export class DLDLIt extends CmpBse {
  titleRT!: RichText;
  minFvRT!: RichText;
  roleArr: Node[] = [];
  joinBtn!: Node;

  private place: Place = [0, 0, 0];
  private tmInfo?: IllusionTeam;

  uptDt(type: number, chapterId: number, checkPointId: number, team: IllusionTeam): void {
    this.place = [type, chapterId, checkPointId];
    this.tmInfo = team;
    this.node.name = `team${team.TeamId}`;
    for (const [seat, slot] of this.roleArr.entries()) DrmLndM.I.uptTM(slot, team.Users[seat]);
    SetGrey(this.joinBtn, !this.isOwn && Boolean(refusalOf(team)));
    const leader = leaderOf(team)?.User;
    const count = metOrNot(`（${team.Users.length}/${TEAM_SIZE}）`, team.Users.length >= TEAM_SIZE);
    this.titleRT.string = leader ? `${tinted(escapeRichText(fullName(leader)), GREEN)}的队伍${count}` : '';
    this.minFvRT.string = `需战力${tinted(ConvertNum(team.MinFv), GREEN)}`;
  }

  private get isOwn(): boolean {
    return this.tmInfo?.TeamId === DrmLndM.I.MyTeamDt?.Team?.TeamId;
  }

  join(): void {
    const team = this.tmInfo;
    if (!team) return;
    if (this.isOwn) {
      Views.DLInvt.I?.colse();
      Views.DrLdDt.I?.sltTab(TeamTab.own);
    } else if (refusalOf(team)) MsgToast.ShowWithColor(refusalOf(team));
    else DrmLndN.I.c_JoinTeam(...this.place, team.TeamId);
  }
}
