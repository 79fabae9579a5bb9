import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { openActivity } from '#s/m/activy/EntranceByType';
import { ProtoId, type S2CFYTZRequestBindO, type S2CFYTZResponseBind, type S2CFYTZResponseBindO } from '#types/proto';
import { BindOp, InviteAct } from './kinds';
import { YQM } from './YQM';

/** The requests of the invitations. A player is always named by the id alone. */
export class YQN extends NetBse {
  static get I(): YQN {
    return single(YQN);
  }

  override init(): void {
    this.hear(ProtoId.S2CFYTZRequestBindO_ID, this.onRequest);
    this.hear(ProtoId.S2CFYTZResponseBind_ID, this.onAnswered);
    this.hearDone(ProtoId.S2CFYTZResponseBindO_ID, this.onAnswer);
    this.hearDone(ProtoId.S2CFYTZUnBind_ID, () => this.setPartner(0));
    this.hearDone(ProtoId.S2CGetShowUserInfo_ID, EId.On_BD_UserInfo);
    this.hearDone(ProtoId.S2CFYTZGetBindUserInfo_ID, EId.On_FYTZ_UserInfo);
    this.hearDone(ProtoId.S2CGetHelpXunBaoData_ID, EId.On_HYZL_XBData);
  }

  CSWXShareSucc(Typ: number): void {
    this.send(ProtoId.C2SWeiXinShareSuccess_ID, { Typ });
  }

  CSFYTZRequestBind(BindTargetUserId: number): void {
    const done = () => MsgToast.Show('请求成功!');
    this.ask(ProtoId.C2SFYTZRequestBind_ID, { BindTargetUserId }, { done, quiet: true });
  }

  CSFYTZResponseBind(RequestUserId: number, Op: BindOp): void {
    this.send(ProtoId.C2SFYTZResponseBind_ID, { RequestUserId, Op });
  }

  CSGetShowUserInfo(UserId: number): void {
    this.ask(ProtoId.C2SGetShowUserInfo_ID, { UserId }, { quiet: true });
  }

  CSFYTZUnBind(BindUserId: number): void {
    this.ask(ProtoId.C2SFYTZUnBind_ID, { BindUserId }, { quiet: true });
  }

  CSFYTZGetBindUserInfo(BindUserId: number): void {
    this.send(ProtoId.C2SFYTZGetBindUserInfo_ID, { BindUserId });
  }

  CSGetHelpXunBaoData(ActId: number): void {
    this.send(ProtoId.C2SGetHelpXunBaoData_ID, { ActId });
  }

  private onRequest(request: S2CFYTZRequestBindO): void {
    if (YQM.I.OPUserIds.has(request.RequestUserId)) this.CSFYTZResponseBind(request.RequestUserId, BindOp.block);
    else Views.BDXYZ.Show(request);
  }

  /** To the player who was asked. */
  private onAnswered({ Tag, Op, RequestUserId }: S2CFYTZResponseBind): void {
    if (!Tag && Op === BindOp.agree) this.foundPartner(RequestUserId);
  }

  /** To the player who has asked. */
  private onAnswer({ Op, BindTargetUserId }: S2CFYTZResponseBindO): void {
    if (Op === BindOp.agree) this.foundPartner(BindTargetUserId);
    else MsgToast.Show(Op === BindOp.refuse ? '目标玩家拒绝绑定' : '目标玩家屏蔽了你的请求');
  }

  private foundPartner(userId: number): void {
    this.setPartner(userId);
    openActivity(InviteAct.partner);
  }

  /** The attribute may have told of it already. */
  private setPartner(userId: number): void {
    if (RoleM.I.d.FYTZ_BindUserId === userId) return;
    RoleM.I.d.FYTZ_BindUserId = userId;
    E.I.onE(EId.On_FYTZ_Bound);
  }
}
