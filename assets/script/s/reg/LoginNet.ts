import { Config } from '#m/cfg/Config';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { DragonBall, DragonBallId, LOGIN_BARRIER } from '#m/mgr/DragonBall';
import { RechargeRetry } from '#m/mgr/RechargeRetry';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { HearBeat } from '#m/net/HearBeat';
import { NetMgr } from '#m/net/NetMgr';
import { Game } from '#m/sdk/Game';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { Utils } from '#m/uts/Utils';
import { type MessageId, ProtoId, type S2CLogin, type S2CRoleInfo, type S2CServerAge } from '#types/proto';

const ANSWER_WITHIN_MS = 12000;
const TRY_AGAIN_AFTER_MS = 60_000;

/** The login exchange with the game server. Until the heartbeat takes over, it also answers for a lost connection. */
export class LoginNet extends NetBse {
  static I(): LoginNet {
    return single(LoginNet);
  }

  /** What has not come of all that the server sends to everybody who logs in. */
  private readonly awaited = new Set<MessageId>([
    ProtoId.S2CLogin_ID,
    ProtoId.S2CRoleInfo_ID,
    ProtoId.S2CLoginDone_ID,
    ProtoId.S2CChangeMap_ID,
  ]);
  private deadline?: TimerHandle;

  override init(): void {
    this.hear(ProtoId.S2CLogin_ID, this.onLogin);
    this.hear(ProtoId.S2CServerAge_ID, this.onServerAge);
    this.hear(ProtoId.S2CRoleInfo_ID, this.onRoleInfo);
    this.hear(ProtoId.S2CUserData_ID, (data) => RoleM.I.setUserData(data));
    this.relay(ProtoId.S2CLoginDone_ID, EId.On_Login_Success, () => this.hasCome(ProtoId.S2CLoginDone_ID));
    this.hearDone(ProtoId.S2CChangeMap_ID, () => this.hasCome(ProtoId.S2CChangeMap_ID));
    this.addE(EId.On_Net_Open, this.awaitNext);
    this.addE(EId.On_Net_Lost, this.onLost);
    this.addE(EId.On_StartHearBeat, this.onLobby);
  }

  override onDrop(): void {
    TaskQueue.I.clearTimeout(this.deadline);
  }

  /** Asks for the login data. */
  C2SLoginStart(): void {
    this.send(ProtoId.C2SLoginStart_ID);
  }

  private get hasRole(): boolean {
    return !this.awaited.has(ProtoId.S2CRoleInfo_ID);
  }

  private awaitNext(): void {
    TaskQueue.I.clearTimeout(this.deadline);
    this.deadline = TaskQueue.I.setTimeout(() => this.onTimeUp(), ANSWER_WITHIN_MS);
  }

  /** The first message of a kind gives the next one its time. */
  private hasCome(id: MessageId): void {
    if (this.awaited.delete(id)) this.awaitNext();
  }

  private onTimeUp(): void {
    const messages = [...this.awaited].map((id) => Config.I.msgIds[id]);
    const reason = `the login still awaits ${[...messages, ...DragonBall.I.awaitedBy(LOGIN_BARRIER)].join(', ')}`;
    if (messages.length > 0) NetMgr.I.lose(reason);
    // The server has done its part. On a slow line the lobby loads for longer, and the loading bar offers the way out.
    else console.warn(reason);
  }

  private onLobby(): void {
    TaskQueue.I.clearTimeout(this.deadline);
    for (const id of this.awaited) console.warn(`the lobby has opened without ${Config.I.msgIds[id]}`);
    this.awaited.clear();
    E.I.remE(EId.On_Net_Lost, this.onLost, this);
  }

  private onLost(): void {
    LoginMsgBox.show('无法连接服务器,点击确定重新登录');
    TaskQueue.I.clearTimeout(this.deadline);
    // Whoever was cut off while the role fought on by itself may not be looking.
    if (HearBeat.instance?.isByOffLine) this.deadline = TaskQueue.I.setTimeout(HearBeat.comeBack, TRY_AGAIN_AFTER_MS);
  }

  private onLogin({ Tag, Msg, ServerTime }: S2CLogin): void {
    if (Tag !== 0) {
      TaskQueue.I.clearTimeout(this.deadline);
      // Closed from this side, so that the server's own closing does not replace its reason.
      NetMgr.I.Close(false);
      if (this.hasRole) E.I.onE(EId.On_Game_Stop);
      // The login view stays where it still stands, for the box lies on it.
      DragonBall.I.Clear();
      LoginMsgBox.show(Msg);
      return;
    }
    Utils.I.setServerTime(ServerTime);
    this.hasCome(ProtoId.S2CLogin_ID);
    E.I.onE(EId.On_ServerTime);
    DragonBall.I.AddOne(DragonBallId.LoginBack, true);
  }

  private onServerAge({ ServerOpenAge, UnionServerOpenAge, MergeServerOpenAge, WorldLevel }: S2CServerAge): void {
    Game.I.ServerOpenAge = ServerOpenAge;
    Game.I.UnionServerOpenAge = UnionServerOpenAge;
    Game.I.MergeServerOpenAge = MergeServerOpenAge;
    Game.I.worldLevelInfo = WorldLevel;
    E.I.onE(EId.On_Game_ServerAge);
  }

  /** The first one is the login's; the later ones are changes. */
  private onRoleInfo(info: S2CRoleInfo): void {
    RoleM.I.setUserInfo(info);
    if (this.hasRole) return;
    this.hasCome(ProtoId.S2CRoleInfo_ID);
    RechargeRetry.I.roleId = info.UserId;
    E.I.onE(EId.On_Login_Return_RoleInfo);
  }
}
