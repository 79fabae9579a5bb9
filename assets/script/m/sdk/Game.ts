import type { Node } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { PlatformEnum } from '#m/cfg/PlatformEnum';
import { PayType } from '#m/com/PayType';
import { LoginView } from '#m/lgn/LoginView';
import { AccountLogin } from '#m/login/AccountLogin';
import { RechargeRetry } from '#m/mgr/RechargeRetry';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { HtpReq } from '#m/net/HtpReq';
import { Report, ReportEnum } from '#m/net/Report';
import { parseAnswer } from '#m/net/webText';
import { GameRecord } from '#m/sdk/GameRecord';
import {
  host,
  isMiniGame,
  isWeChatGame,
  type LiveTaskClaim,
  type LoginKit,
  type MiniGameAccount,
  USER_DATA_LOADED,
} from '#m/sdk/host';
import { iOSSDK, PayKind } from '#m/sdk/iOSSDK';
import { MsgToast } from '#m/ui/MsgToast';
import { retry } from '#m/uts/retry';
import { storage } from '#m/uts/storage';
import { TaskQueue } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';
import { BlobPipe } from '#page/BlobPipe';
import { IndexGlobal } from '#page/IndexGlobal';
import { page } from '#page/page';
import { getQueryVariable } from '#page/query';
import { ResMD5 } from '#page/ResMD5';
import { settings } from '#page/settings';

const WECHAT_USER = 'wechat_userData';
const SCRIPT_VERSION = '__jsSubPakeVer__';
const LIVE_ACTIVITY = 1000;
const ASK_AGAIN_MS = 1000;
const ORDER_UNDELIVERED = 3;
/** Shorter than the pause between two delivery requests. */
const OPEN_ID_WITHIN_MS = 3000;

/** A paid mini-game order whose goods are still to be delivered. */
export interface PaidOrder {
  CallbackUri: string;
  IsSandbox: number | string;
  PaySign: string;
  AppID: string;
  BuyQuantity: number | string;
  OrderSn: number | string;
}

interface ShareAnswer {
  tag: unknown;
  msg: string;
  share_title: string;
  share_imgurl: string;
  share_id: number;
}

/** The platform adapter: one way to log in, pay, share and leave, whether in a browser, an app shell or a mini game. */
export class Game extends GameRecord {
  /** Not `lasting`, which would call `init`: the entry component does that, once the page's data is complete. */
  static get I(): Game {
    GameRecord.instance ??= new Game();
    return GameRecord.instance as Game;
  }

  /** Only on a mini-game platform; callers fall back to the browser's way. */
  setClipboardData?: (text: string) => void;

  init(): void {
    const { Params } = IndexGlobal;
    Object.assign(this, settings().ids);
    this.game_id = Number(Params.app_id) || this.game_id;
    this.cps_id = Number(Params.cps_id) || this.cps_id;
    this.channel_id = Number(Params.cps_id) || this.channel_id;
    this.uuid = Params.uuid;
    this.sys_ver = Params.sys_ver;
    this.phone_model = Params.phone_model;
    this.IsRealName = Params.realNameState;
    this.hasBindPhone = Params.bindPhoneState;
    this.focus = Boolean(Params.focus);
    this.redBagShow = Boolean(page.SDK_Show_RedBag);
    this.codeString = getQueryVariable('code') || '';
    if (page.SDK) {
      // What a kit stored on an earlier visit says nothing about a page without one.
      this.platform = storage.get('platform') ?? '';
      this.notchHight = Number(storage.get('sdk_notch_height')) || 0;
      this.bottomHight = Number(storage.get('sdk_bottom_height')) || 0;
    }
    if (GmCfg.I.os_IOS_Native) this.platform = PlatformEnum.iosNative;

    const { MiniGame, NativeShell } = host;
    Object.assign(this, MiniGame?.launch, NativeShell?.launch);
    this.SdkObj = MiniGame?.loginKit ?? null;
    if (MiniGame) this.setClipboardData = (text) => MiniGame.copy(text);
  }

  isSmallGame(): boolean {
    return this.smallGameMap.some((platform) => platform === host.MiniGame?.platform);
  }

  SetUserId(userId: number | string): void {
    this.server.userId = userId;
  }

  Login(parent?: Node | null): void {
    if (isWeChatGame()) this.loginWithWeChat();
    else if (GmCfg.I.os_IOS_Native) iOSSDK.I.Login(parent);
    else AccountLogin.show(parent ?? LoginView.I?.node);
  }

  RequestWXInfo(): void {
    Report.I.SendDelay(ReportEnum.BeforeAuthRequest);
    this.getSdkObj()?.login(
      ({ user_id, user_token, channel_open_id }) => {
        Tool.I.log('---wechat success----');
        this.user_id = user_id;
        this.user_token = user_token;
        this.sessionId = channel_open_id;
        Report.I.SendDelay(ReportEnum.AuthLogin);
        storage.setJson(WECHAT_USER, { user_id, user_token });
        iOSSDK.I.regRequest('', '');
      },
      () => {
        Tool.I.log('---user refused----');
        MsgToast.Show('重新获取');
        Report.I.SendDelay(ReportEnum.AuthFailed);
        TaskQueue.I.setTimeout(() => {
          this.RequestWXInfo();
          Report.I.SendDelay(ReportEnum.AuthFailedRetry);
        }, ASK_AGAIN_MS);
      },
    );
  }

  getSdkObj(): LoginKit | null {
    return this.SdkObj;
  }

  exitGame(): void {
    if (isMiniGame()) {
      Tool.I.log(isWeChatGame() ? 'exit game wechat' : 'exit game mini game');
      E.I.onE(EId.On_exitGame_close);
    } else if (host.NativeShell) {
      Tool.I.log('exit game native');
      host.NativeShell.restart();
    } else {
      Tool.I.log('exit game browser');
      if (page.KQSDK?.exitLogin) page.KQSDK.exitLogin();
      else location.reload();
    }
  }

  /** Pays for an order that the game server has made. Only WeChat calls `done`; the server tells of the outcome. */
  pay(reply: { Tag: number; data: string }, done?: (status: number, result: unknown) => void): void {
    if (isWeChatGame()) {
      host.Wx_PingTai_Sdk?.pay(reply.data, (result) => {
        if (typeof result !== 'string' && result?.paidOrder) this.takePaidOrder(result.paidOrder);
        done?.(1, result);
      });
    } else if (GmCfg.I.os_IOS_Native) {
      if (GmCfg.I.os_IOS_PayMent) iOSSDK.I.pay2(PayKind.apple, reply.data);
      else PayType.Show(reply);
    } else if (page.SDK) {
      if (!reply.Tag && parseAnswer(reply.data)) page.SDK.pay(reply.data);
      else MsgToast.Show('订单信息异常!');
    }
  }

  /** The shop calls this after every payment notice. None of our platforms wants to be told. */
  payCallBack(): void {}

  /** `onAnswered` runs when the service has replied, whatever it said. */
  ClientPayCallBack(order: PaidOrder, onAnswered?: () => void): void {
    const { CallbackUri, IsSandbox, PaySign, AppID, BuyQuantity, OrderSn } = order;
    Tool.I.log('客户端充值成功,请求发货');
    const query = `IsSandbox=${IsSandbox}&PaySign=${PaySign}&AppID=${AppID}&BuyQuantity=${BuyQuantity}`;
    this.withSessionId(() =>
      HtpReq.I.get(`${CallbackUri}?${query}&WechatSessionID=${this.sessionId}&OrderSn=${OrderSn}`, (text) => {
        const answer = parseAnswer<{ Res: number; Data: { OrderState?: number } }>(text);
        if (answer?.Res === 1 && answer.Data?.OrderState !== ORDER_UNDELIVERED) RechargeRetry.I.delFailOrder(OrderSn);
        if (answer) onAnswered?.();
      }),
    );
  }

  share(payload?: unknown): void {
    this.shareWith('', payload);
  }

  /** Shares an invitation of the invitation activity. */
  shareGame(invitation: { shareType?: number; ActId: number; userId: number | string }): void {
    const { shareType = 0, ActId, userId } = invitation;
    this.shareWith(`&share_type=${shareType}&act_id=${ActId}&inviter=${userId}`, invitation);
  }

  /** Loads and runs a script. */
  getScript(address: string, onRun: () => void, onFailed: () => void): void {
    BlobPipe.loadScriptFromUrl(ResMD5.rename(address), onRun, onFailed);
  }

  /** Loads the game's script package in the iOS shell, from the shell's own copy when that is current. */
  getSubJSScript(base: string, file: string, done: () => void): void {
    const runner = host.RunM;
    if (!runner) return;
    const name = ResMD5.rename(`${base}${file}`).slice(base.length);
    const succeed = () => this.suJSSucc(done, runner.path);
    const fetch = () => retry(ASK_AGAIN_MS, (again) => runner.getScript(base, name, runner.path, succeed, again));
    if (storage.get(SCRIPT_VERSION) === runner.path) runner.getLocalScript(name, succeed, fetch);
    else fetch();
  }

  suJSSucc(done: () => void, version: string): void {
    storage.set(SCRIPT_VERSION, version);
    done();
  }

  /** The notice that this game has moved, if it has. */
  getCutGameContent(): string | undefined {
    return host.MiniGame?.successor?.notice;
  }

  cutGame(): void {
    const successor = host.MiniGame?.successor;
    if (successor) this.jumpToOtherGame(successor.appId, successor.path);
  }

  getMoreGameList(): void {
    host.MiniGame?.moreGames((games) => E.I.onE(EId.On_MoreOtherGame, games));
  }

  jumpToOtherGame(appId: string, path: string): void {
    host.MiniGame?.openGame(appId, path);
  }

  /** Type 1: the list of more games was opened. Type 2: one of them was tapped. */
  reportEvent(event: { type: 1 | 2; param: Record<string, number | string> }): void {
    host.MiniGame?.report(event);
  }

  /** Opens the platform's official-account page. */
  openMp(): void {
    if (host.MiniGame) host.MiniGame.openOfficialAccount();
    else IndexGlobal.Funs.openMp();
  }

  openCustomerService(userId: number, nick: string): void {
    host.MiniGame?.openCustomerService?.(userId, nick);
  }

  getLiveTask(): void {
    host.MiniGame?.liveTasks(LIVE_ACTIVITY, (tasks) => E.I.onE(EId.On_LiveStreaming_TaskBack, tasks));
  }

  toLiveTaskReceive(claim: LiveTaskClaim): void {
    host.MiniGame?.claimLiveTask(claim, (task) => E.I.onE(EId.On_LiveStreaming_ReceiveRewards, task));
  }

  /** The Android shell keeps its own count of logins and new roles. */
  tellAndroidShell(type: 'actionLogin' | 'actionRegister', userId: number | string | null): void {
    if (this.platform !== PlatformEnum.androidNative) return;
    host.WebViewBridge?.callHandler('submitFromWeb', { type, param: userId });
  }

  private takePaidOrder(order: PaidOrder): void {
    // Stored first: the game may be closed, or the line lost, before the service has answered.
    if (RechargeRetry.I.setFailOrder(order)) this.ClientPayCallBack(order);
  }

  /** An account that the platform has stored comes without the open id. `go` runs also if the kit does not tell it. */
  private withSessionId(go: () => void): void {
    const kit = this.getSdkObj();
    if (this.sessionId || !kit) {
      go();
      return;
    }
    let isWaiting = true;
    const goOn = () => {
      if (isWaiting) go();
      isWaiting = false;
    };
    const take = ({ channel_open_id }: MiniGameAccount) => {
      this.sessionId = channel_open_id ?? '';
      goOn();
    };
    kit.login(take, goOn);
    TaskQueue.I.setTimeout(goOn, OPEN_ID_WITHIN_MS);
  }

  private loginWithWeChat(): void {
    const goOn = (): boolean => {
      const stored = storage.getJson<{ user_id?: string; user_token?: string }>(WECHAT_USER);
      if (stored?.user_id && stored.user_token) {
        storage.remove(WECHAT_USER);
        this.user_id = stored.user_id;
        this.user_token = stored.user_token;
      }
      // After a soft restart the platform announces nothing anew, but the account is still known.
      if (this.user_token) iOSSDK.I.regRequest('', '');
      return this.user_token !== '';
    };
    if (!goOn()) addEventListener(USER_DATA_LOADED, () => goOn() || this.RequestWXInfo(), { once: true });
  }

  private shareWith(moreQuery: string, payload: unknown): void {
    const refuse = (reason?: string) => MsgToast.ShowWithColor(reason || '转发失败');
    const onAnswer = (text: string) => {
      Tool.I.log('拉取分享图片');
      const answer = parseAnswer<ShareAnswer>(text);
      if (!answer?.tag || !host.MiniGame) return refuse(answer?.msg);
      const message = {
        title: answer.share_title ?? '',
        query: `from_user_id=${this.server.userId}&share_id=${answer.share_id}${moreQuery}`,
        imageUrl: answer.share_imgurl ?? '',
      };
      Tool.I.log('分享参数', message);
      host.MiniGame.share(message);
      E.I.onE(EId.On_Share_Success, payload);
    };
    HtpReq.I.post(`${GmCfg.I.httpUri}/api/getShare`, null, onAnswer, () => refuse());
  }
}
