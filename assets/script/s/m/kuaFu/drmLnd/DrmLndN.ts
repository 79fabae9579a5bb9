import { escapeRichText } from '#engine';
import { MapData } from '#m/map/MapData';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';
import { CommonNet } from '#s/com/CommonNet';
import { isLimitLinkTo, limitLinkToHandler } from '#s/com/item/sourceLinks';
import { ClaM } from '#s/m/claWar/ClaM';
import { ChtN } from '#s/m/newCht/ChtN';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import type * as msg from '#types/proto';
import { ProtoId } from '#types/proto';
import { DrmLndM } from './DrmLndM';
import { DREAM_SHOUT_NOTICE, InviteRange, type Place, placeFields, placeOf } from './ids';

type TeamAt = [...Place, teamId: number];

const INVITATION_SECONDS = 5;

const toast = (text: string) => MsgToast.ShowWithColor(text);
const teamFields = ([type, chapterId, checkPointId, TeamId]: TeamAt) => ({
  ...placeFields([type, chapterId, checkPointId]),
  TeamId,
});

/** The messages of the dream land. */
export class DrmLndN extends NetBse {
  static get I(): DrmLndN {
    return single(DrmLndN);
  }

  override init(): void {
    this.hear(ProtoId.S2CGetIllusionsByTabId_ID, EId.On_HJ_LevelState);
    this.hear(ProtoId.S2CIllusionTeamList_ID, EId.On_HJ_UptTeamList);
    this.hear(ProtoId.S2CGetIllusionCanInviteList_ID, EId.On_HJ_CanInviteList);
    this.relay(ProtoId.S2CIllusionCreateTeam_ID, EId.On_HJ_CreateTeam);
    this.relay(ProtoId.S2CIllusionExitTeam_ID, EId.On_HJ_ExitTeam);
    this.relay(ProtoId.S2CIllusionDelTeam_ID, EId.On_HJ_DelTeam);
    this.hearDone(ProtoId.S2CIllusionSweep_ID, EId.On_HJ_SweepFgt);
    this.hear(ProtoId.S2CIllusionData_ID, this.s_ZJData);
    this.hear(ProtoId.S2CIllusionChapterData_ID, this.s_GKData);
    this.hear(ProtoId.S2CIllusionMyTeam_ID, this.s_MyTeam);
    this.hear(ProtoId.S2CIllusionJoinTeam_ID, () => E.I.onE(EId.On_HJ_JoinTeam));
    this.hear(ProtoId.S2CIllusionTeamInvite_ID, this.s_Invite);
    this.hear(ProtoId.S2CIllusionTeamBeInvited_ID, this.s_InviteMsg);
    this.hearDone(ProtoId.S2CIllusionFight_ID, this.s_Fight);
    this.hear(ProtoId.S2CReportIllusionShout_ID, this.s_ShoutRep);
  }

  c_staByTabId(TabId: number): void {
    this.send(ProtoId.C2SGetIllusionsByTabId_ID, { TabId });
  }

  c_ZJData(IllusionType: number): void {
    this.send(ProtoId.C2SIllusionData_ID, { IllusionType });
  }

  c_GKData(IllusionType: number, ChapterId: number): void {
    this.send(ProtoId.C2SIllusionChapterData_ID, { IllusionType, ChapterId });
  }

  c_MyTeam(): void {
    this.send(ProtoId.C2SIllusionMyTeam_ID);
  }

  c_GKTeams(...place: Place): void {
    this.send(ProtoId.C2SIllusionTeamList_ID, placeFields(place));
  }

  c_InviteList(InviteRange: number, ...place: Place): void {
    this.send(ProtoId.C2SGetIllusionCanInviteList_ID, { InviteRange, ...placeFields(place) });
  }

  c_CreateTeam(...place: Place): void {
    this.ask(ProtoId.C2SIllusionCreateTeam_ID, placeFields(place));
  }

  c_JoinTeam(...team: TeamAt): void {
    this.ask(ProtoId.C2SIllusionJoinTeam_ID, teamFields(team));
  }

  /** 0 is the player. */
  c_ExitTeam(UserId: number): void {
    const model = DrmLndM.I;
    if (UserId || model.haveTm()) this.ask(ProtoId.C2SIllusionExitTeam_ID, { UserId });
    else if (model.fgtRstOpenGKView && model.fgtMsg.HJType) {
      model.fgtMsg.CheckPointId = 0;
      model.fgtMsg.TeamId = 0;
      Link.I.To(model.HJFunId[model.fgtMsg.HJType]);
    }
  }

  c_DelTeam(): void {
    this.ask(ProtoId.C2SIllusionDelTeam_ID);
  }

  /** User 0 is everybody in the range. */
  c_Invite(UserId: number, InviteRange: number): void {
    const done = ({ Index, Timestamp }: msg.S2CIllusionTeamInvite) => {
      if (!Index && !Timestamp) DrmLndM.I.inviteTime[UserId] = Now();
    };
    this.ask(ProtoId.C2SIllusionTeamInvite_ID, { UserId, InviteRange }, { done });
  }

  s_InviteReply(...[type, chapterId, checkPointId, teamId, Answer, Auto = 0]: [...TeamAt, 0 | 1, (0 | 1)?]): void {
    const reply = { ...teamFields([type, chapterId, checkPointId, teamId]), Answer, Auto };
    if (Answer) this.ask(ProtoId.C2SIllusionTeamInviteReply_ID, reply);
    else this.send(ProtoId.C2SIllusionTeamInviteReply_ID, reply);
  }

  c_SweepFight(IllusionType: number): void {
    const done = ({ Items }: msg.S2CIllusionSweep) => {
      if (Items.length) Views.ShowPrizePanel.Show(Items, '扫荡奖励');
    };
    this.ask(ProtoId.C2SIllusionSweep_ID, { IllusionType }, { done });
  }

  c_Fight(): void {
    this.ask(ProtoId.C2SIllusionFight_ID);
  }

  c_NextGK(...team: TeamAt): void {
    this.ask(ProtoId.C2SIllusionTeamNextCheckPoint_ID, teamFields(team));
  }

  c_ReFgt(...team: TeamAt): void {
    this.ask(ProtoId.C2SIllusionTeamReFight_ID, teamFields(team));
  }

  c_SetFv(MinFv: number): void {
    this.ask(ProtoId.C2SIllusionTeamSetFV_ID, { MinFv });
  }

  c_Shout(ChannelType: number): void {
    const done = () => (DrmLndM.I.shoutTime[ChannelType] = Now());
    this.ask(ProtoId.C2SIllusionShout_ID, { ChannelType }, { done });
  }

  private s_ZJData(reply: msg.S2CIllusionData): void {
    DrmLndM.I.ZJData[reply.IllusionType] = reply.Chapters.toSorted((a, b) => a.ChapterId - b.ChapterId);
    E.I.onE(EId.On_HJ_UptIllusionData, reply);
  }

  private s_GKData({ IllusionType, ChapterId, CheckPoints, HelpLeftTimes }: msg.S2CIllusionChapterData): void {
    DrmLndM.I.GKData[`${IllusionType}_${ChapterId}`] = CheckPoints.toSorted((a, b) => a.CheckPointId - b.CheckPointId);
    DrmLndM.I.HpLeftTime[IllusionType] = HelpLeftTimes;
    E.I.onE(EId.On_HJ_UptChapterData);
  }

  private s_MyTeam(own: msg.S2CIllusionMyTeam): void {
    DrmLndM.I.MyTeamDt = own.Team?.TeamId ? own : null;
    E.I.onE(EId.On_HJ_UptMyTeam, own);
  }

  private s_Invite(reply: msg.S2CIllusionTeamInvite): void {
    const { Tag, Index, Timestamp } = reply;
    if (!Tag && Index) {
      toast(ClaM.I.offlineTip);
      return;
    }
    if (!Tag && !Timestamp) toast(Views.DLInvt.I?.tabIndex === InviteRange.clan ? '成功邀请队友镜像' : '成功发送邀请!');
    else if (Timestamp > Now()) toast(`${Timestamp - Now()}秒后可再次邀请`);
    E.I.onE(EId.On_HJ_Invite, reply);
  }

  private s_InviteMsg(invitation: msg.S2CIllusionTeamBeInvited): void {
    const { IllusionType, ChapterId, CheckPointId, TeamId, World, InviteUserNick } = invitation;
    const answer = (yes: 0 | 1, auto: 0 | 1 = 0) => this.s_InviteReply(...placeOf(invitation), TeamId, yes, auto);
    if (MapData.I.inMJTX) {
      answer(0, 1);
      return;
    }
    const who = escapeRichText(WorldStrFormat(World) + InviteUserNick);
    const chapter = DrmLndM.I.getZJCfg(IllusionType, ChapterId)?.IsName ?? '';
    const accept = () => (isLimitLinkTo() ? limitLinkToHandler(() => answer(1)) : answer(1));
    for (const box of GmMgr.I.topUI.getComponentsInChildren(MsgBox)) box.colse();
    Views.DLMsg.I?.giveWay();
    Views.DLMsg.Show(`${who}邀请你挑战[${chapter}第${CheckPointId}关]，是否接受？`, INVITATION_SECONDS, {
      btnType: MsgBoxBtnType.Cancel_Confirm,
      isInvitation: true,
      cancel: () => answer(0),
      confirm: () => SetM.I.stopAutoHelper((hosting) => hosting !== HostingAnswer.Declined && accept()),
    });
  }

  private s_Fight({ IllusionType, ChapterId, CheckPointId, TeamId }: msg.S2CIllusionFight): void {
    const model = DrmLndM.I;
    model.fgtMsg = { HJType: IllusionType, ChapterId, CheckPointId, TeamId };
    model.fgtTime = 0;
    CommonNet.I.fightNeedCloseAll = true;
  }

  private s_ShoutRep(shout: msg.S2CReportIllusionShout): void {
    const model = DrmLndM.I;
    const place = placeOf(shout);
    const link = [model.HJJoinTmFunId[shout.IllusionType], ...place, shout.TeamId].join('|');
    ChtN.I.Shout(DREAM_SHOUT_NOTICE, shout.ChannelType, model.placeName(...place), '', link);
  }
}
