import type { Node } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { LoginView } from '#m/lgn/LoginView';
import { splitAddresses, takeReconnection, useTicket } from '#m/lgn/ticket';
import { AccountLogin } from '#m/login/AccountLogin';
import { StartGame } from '#m/login/StartGame';
import { NetMgr } from '#m/net/NetMgr';
import { Report, ReportEnum } from '#m/net/Report';
import { parseAnswer, type QueryValues } from '#m/net/webText';
import { Game } from '#m/sdk/Game';
import { host, isWeChatGame } from '#m/sdk/host';
import { askHost, askService, HOST_OK } from '#m/sdk/platformHost';
import { AccountKind, readAccounts, type SavedAccount, saveAccount } from '#m/sdk/savedAccounts';
import { admission, loginIdsOf, pickServer, type ServerInfo, type ServerList } from '#m/sdk/servers';
import { MsgToast } from '#m/ui/MsgToast';
import { retryPause } from '#m/uts/retry';
import { lasting } from '#m/uts/single';
import { storage } from '#m/uts/storage';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { page } from '#page/page';

export enum GameVersion_Type {
  Native_H5 = 0,
  Native_SmallG = 1,
  Native_Payment = 2,
  /** A channel's shell: login and payment go through the channel's own account. */
  Native_QuDao = 3,
}

export enum PayKind {
  wechat = 1,
  alipay = 2,
  apple = 3,
}

export interface Notice {
  title?: string;
  content: string;
}

/** The web service's answer to a server login. */
export interface ServerLogin {
  code: number;
  msg?: string;
  /** Absent while the account has no role on that server. */
  user_id?: number | string;
  account_id: number | string;
  sign: string;
  ip: string;
}

type OnServerLogin = (answer: ServerLogin, serverId: number, areaId: number) => void;
type LoginFields = QueryValues & { uid: string; token: string };

const LOGIN_FAILED = '登录或者注册失败';
const UNREACHABLE = '无法连接登录服务器，请稍后再试';
const MAX_SERVER_LOGINS = 50;
const QUIETEST_PAY_STATUS = -2006;
const TOKEN_LOGINS = ['phone', 'smallgame_h5'];
const ENTITIES = { amp: '&', lt: '<', gt: '>', nbsp: ' ', '#39': "'", quot: '"', ldquo: '“', rdquo: '”' };

const report = (point: ReportEnum) => Report.I.iOSSendDelay(point);
const appFields = () => ({ app_id: Game.I.game_id, channel_id: Game.I.channel_id });
const isChannelShell = () => Game.I.ios_ver_Type === GameVersion_Type.Native_QuDao;

/** Login and payment through the platform host: for the iOS shell, and for every page that has no platform kit. */
export class iOSSDK {
  static get I(): iOSSDK {
    return lasting(iOSSDK);
  }

  noticeInfo: Notice[] = [];
  channel_info = {
    agreement_status: 0,
    agreement_warn_msg: '',
    bind_phone: 0,
    credit: '',
    err_report: 0,
    is_ad: 0,
    is_tb: 0,
    jump_game: 0,
    privacy_agreement_url: '',
    register_agreement_url: '',
    open_kf: 0,
    red_bag: 0,
    show_agreement: 0,
    show_credit: 0,
    show_wx: 0,
    xf: 0,
    shi_ling_status: '',
    shi_ling_msg: '',
  };
  pf_game_conf = { check_word_url: '', hide_create_role: 0, open_close_game: 0 };
  switch_config = { check_zone_reg: 0, real_auth: 0 };
  /** The account name last used. */
  user_acc = '0';
  getTime_FCM = false;
  user_Info = {
    bind_phone: 0,
    game_time_limit: 0,
    header: '',
    nick: '',
    phone: '',
    real_auth: 0,
    real_auth_msg: '',
    reg_sdk_id: 0,
    user_id: 0,
  };
  payType: PayKind = PayKind.wechat;
  orderInfo: unknown = null;
  /** Refused server logins in a row. */
  LoginServerTimes = 0;

  private serverLoginRuns = false;
  private readonly ordersAsked = new Set<unknown>();
  /** How often the account has been asked for since the last server list. */
  private asks = 0;
  private nextAsk?: TimerHandle;

  /** The shell's first step: the channel's configuration, then the account that the device knows. */
  Login(parent?: Node | null): void {
    report(ReportEnum.getConfig_Info);
    type Configuration = Pick<iOSSDK, 'channel_info' | 'pf_game_conf' | 'switch_config'>;
    askHost<Partial<Configuration>>('/api/config', appFields(), ({ status, data }) => {
      if (status === HOST_OK) {
        this.channel_info = data?.channel_info ?? this.channel_info;
        this.pf_game_conf = data?.pf_game_conf ?? this.pf_game_conf;
        this.switch_config = data?.switch_config ?? this.switch_config;
      }
      report(status === HOST_OK ? ReportEnum.getConig_InfSuc : ReportEnum.getUsrInfoFal);
      if (!this.loginKnownAccount() && (parent ?? LoginView.I)) this.showWWPrefab();
    });
  }

  /** Gets an account from wherever this client has one: the platform, the channel's shell, or the player. */
  showWWPrefab(): void {
    if (isWeChatGame()) this.askLater(() => Game.I.RequestWXInfo());
    else if (isChannelShell()) this.getQuDaoInfo();
    else AccountLogin.show(LoginView.I?.node);
  }

  /** Asks the shell for the channel's login data until it has some. */
  getQuDaoInfo(): void {
    this.askLater(() => this.askShell());
  }

  /** With two empty texts the login goes on with the user id and token that `Game` already holds. */
  regRequest(account: string, token: string, kind = 'account', onFailure?: () => void, extra = ''): void {
    const { uuid, phone_model, sys_ver, platform, user_id, user_token } = Game.I;
    if (!account && !token && user_token) {
      this.getUserInfo('', '', user_id, user_token, AccountKind.token);
      return;
    }
    const device = { imei: uuid, phone_model, sys_ver, platform, system: 'ios' };
    this.pingTaiLogin({ sdk: kind, ...appFields(), uid: account, token, ext: extra, ...device }, onFailure);
  }

  pingTaiLogin(fields: LoginFields, onFailure?: () => void): void {
    report(ReportEnum.send_Log);
    askHost<{ user_id: string; token: string; is_new: number }, { sdk: string }>('/sdk/login', fields, (answer) => {
      const { status, msg, data, sdk = '' } = answer;
      if (status !== HOST_OK || !data) {
        MsgToast.ShowWithColor(msg || LOGIN_FAILED);
        report(ReportEnum.LogReg_Fal);
        onFailure?.();
        return;
      }
      host.Channel_SDK?.loginReport?.(data.user_id, data.is_new);
      report(ReportEnum.LogReg_Suc);
      const kind = TOKEN_LOGINS.includes(sdk) ? AccountKind.token : AccountKind.password;
      this.getUserInfo(fields.uid, fields.token, data.user_id, data.token, kind);
    });
  }

  getUserInfo(account: string, password: string, user_id: string, token: string, type: AccountKind): void {
    if (!user_id && !token) return;
    this.saveAcc(account, password, user_id, token, type);
    Game.I.user_id = user_id;
    Game.I.user_token = token;
    this.user_acc = account;
    report(ReportEnum.getUsrInfo);
    askHost<iOSSDK['user_Info']>('/api/user/info', { user_id, token, ...appFields(), type }, ({ status, data }) => {
      if (status !== HOST_OK || !data) return this.startOver(ReportEnum.getUsrInfoFal);
      this.user_Info = data;
      this.getList(user_id, token);
      report(ReportEnum.getUsrInfoSuc);
    });
  }

  getList(user_id: string, token: string): void {
    if (!user_id && !token) return;
    report(ReportEnum.G_ServList);
    this.askServers(user_id, token, (list) => {
      if (!list) return this.startOver(ReportEnum.G_ServListFal);
      if (list.user_servers.length + list.server_list.length === 0) {
        MsgToast.ShowWithColor('服务器数据为空');
        return this.startOver(ReportEnum.G_ServListFal);
      }
      this.asks = 0;
      this.getListCall();
      report(ReportEnum.G_ServListSuc);
    });
    askHost<Notice[]>('/api/notice/list', appFields(), ({ data }) => {
      if (Array.isArray(data)) this.noticeInfo = data;
      StartGame.I?.reFreshUI();
      report(data ? ReportEnum.G_NoticSuc : ReportEnum.G_NoticFal);
    });
  }

  /** The states of the servers change while the login page stands open. `done` runs in any case. */
  refreshServers(done: () => void): void {
    this.askServers(Game.I.user_id, Game.I.user_token, done);
  }

  private askServers(user_id: string, token: string, done: (list?: ServerList) => void): void {
    const fields = { user_id, token, ...appFields(), ver: Game.I.version };
    askHost<Partial<ServerList>>('/api/server/list', fields, (answer) => {
      const { status, data } = answer;
      if (status !== HOST_OK || !data) return done();
      const list = { user_servers: data.user_servers ?? [], server_list: data.server_list ?? [] };
      list.user_servers.sort((a, b) => (b.login_time ?? 0) - (a.login_time ?? 0));
      if (list.user_servers.length + list.server_list.length > 0) {
        storage.setJson('serverInfo', answer);
        Game.I.serverList = list;
      }
      done(list);
    });
  }

  /** Acts on the server list: straight into the game where the server is settled, else to the start-game page. */
  getListCall(): void {
    const view = LoginView.I;
    const list = Game.I.serverList;
    if (!view || !list) return;
    const latest = list.user_servers[0];
    const offerChoice = () => {
      view.changeView(2);
      this.hideViews();
    };
    const enter = (server: ServerInfo, createRole: boolean) => {
      const onLoggedIn = (login: ServerLogin) => {
        view.enterServer(server, login);
        this.hideViews();
      };
      this.LoginServer(server, onLoggedIn, createRole, offerChoice);
    };
    const automatic = !latest && this.pf_game_conf.hide_create_role && pickServer(list.server_list);
    if (takeReconnection() && latest) enter(latest, false);
    else if (automatic) enter(automatic, true);
    else offerChoice();
  }

  chargeServerStatus(status: ServerInfo['server_status'], roleId: ServerInfo['role_id']): { b: boolean; msg: string } {
    return admission(status, roleId);
  }

  /** Logs the chosen server in to the web service. `createRole` takes the path on which the service makes a role. */
  LoginServer(server: ServerInfo, onSuccess: OnServerLogin, createRole = false, onGivenUp?: () => void): void {
    if (this.serverLoginRuns) return;
    const giveUp = (reason: string) => {
      this.serverLoginRuns = false;
      this.LoginServerTimes = 0;
      if (reason) MsgToast.ShowWithColor(reason);
      onGivenUp?.();
    };
    const admitted = this.chargeServerStatus(server.server_status, server.role_id);
    if (!admitted.b) {
      giveUp(admitted.msg);
      return;
    }

    const { serverId, areaId } = loginIdsOf(server);
    const { channel_id, user_token: token, user_id, uuid, sys_ver, phone_model } = Game.I;
    const role_id = server.user_id || 0;
    const fields = {
      channel_id,
      token,
      server_id: serverId,
      area_id: areaId,
      user_id,
      uuid,
      sys_ver,
      phone_model,
      role_id,
    };
    const ask = () => askService(`${GmCfg.I.httpUri}/kq/login${createRole ? '/wechat' : ''}`, fields, onAnswer);
    const onAnswer = (answer: Partial<ServerLogin>) => {
      if (answer.code === HOST_OK) {
        const login = answer as ServerLogin;
        this.serverLoginRuns = false;
        this.LoginServerTimes = 0;
        storage.set('server_id', serverId);
        NetMgr.I.server.serverId = serverId;
        const { account_id: accountId, sign, ip } = login;
        useTicket({ userId: login.user_id ?? '', accountId, token: sign, areaId, ...splitAddresses(ip) });
        onSuccess(login, serverId, areaId);
      } else if (answer.code !== undefined && ++this.LoginServerTimes < MAX_SERVER_LOGINS) {
        ask();
      } else {
        giveUp(answer.msg || (answer.code === undefined ? UNREACHABLE : LOGIN_FAILED));
      }
    };
    this.serverLoginRuns = true;
    ask();
  }

  /** Asks the platform host for an order and hands it to the channel's kit. */
  pay2(kind: PayKind, orderText?: string): void {
    if (!orderText) return;
    const order = parseAnswer<QueryValues>(orderText);
    if (!order) {
      console.error('支付参数解析错误');
      return;
    }
    // It would open a payment of its own.
    if (this.ordersAsked.has(order.order_id)) return;
    this.ordersAsked.add(order.order_id);
    this.payType = kind;
    const fields = paymentFields(kind);
    for (const name of Object.keys(fields)) fields[name] = order[name] ?? fields[name];
    askHost<{ pay_param: unknown }>('/sdk/pay', fields, ({ status, msg, data }) => {
      this.ordersAsked.delete(order.order_id);
      if (status === HOST_OK && data) {
        this.orderInfo = data.pay_param;
        host.Channel_SDK?.pay?.(JSON.stringify(data.pay_param), this.payType);
      } else if (status !== undefined && status > QUIETEST_PAY_STATUS) {
        MsgToast.Show(msg || '订单信息异常!');
      }
    });
  }

  saveAcc(acc: string, password: string, user_id: string, token = '', type = AccountKind.password): void {
    const pwd = type === AccountKind.password ? password : '';
    const text = saveAccount({ acc, pwd, user_id, user_token: type === AccountKind.token ? token : '', type });
    page.KQSDK?.saveAcc?.(text);
  }

  getAccList(): SavedAccount[] {
    return readAccounts();
  }

  hideViews(): void {
    AccountLogin.I?.close();
  }

  iosCopyBoild(text: string): void {
    if (!host.NativeShell?.copy) return;
    host.NativeShell.copy(text);
    MsgToast.Show('复制成功');
  }

  /** "&amp;" goes first, so a text that the host has escaped twice comes out plain. */
  htmlDecodeByRegExp(text: string | null | undefined): string {
    return Object.entries(ENTITIES).reduce((plain, [name, sign]) => plain.replaceAll(`&${name};`, sign), text ?? '');
  }

  /** The anti-addiction check of the time played. */
  requestRealN(): void {
    const fields = { user_id: Game.I.user_id, token: Game.I.user_token, ...appFields() };
    askHost<{ game_time_limit: number }>('/api/user/check_time', fields, ({ data, msg }) => {
      if (data && data.game_time_limit <= 0) this.showFCM(msg);
    });
  }

  showFCM(_message?: string): void {
    this.getTime_FCM = false;
  }

  /** The rating popup calls this; the shell has no call for it. */
  sendScore(): void {}

  /** Answers false when there is nothing to log in with. */
  private loginKnownAccount(): boolean {
    const askAnew = () => this.showWWPrefab();
    if (isChannelShell()) {
      const { Q_Token, channel_type, clientInfo } = Game.I;
      if (Q_Token) this.regRequest('', Q_Token, channel_type, askAnew, clientInfo);
      return Q_Token !== '';
    }
    const last = this.getAccList().at(-1);
    if (!last) return false;
    Game.I.user_id = last.user_id;
    Game.I.user_token = last.user_token;
    if (last.type !== AccountKind.password) this.getUserInfo(last.acc, '', last.user_id, last.user_token, last.type);
    else if (last.pwd) this.regRequest(last.acc, last.pwd, 'account', askAnew);
    else return false;
    return true;
  }

  /** Only one ask is ever waiting. */
  private askLater(ask: () => void): void {
    TaskQueue.I.clearTimeout(this.nextAsk);
    this.nextAsk = TaskQueue.I.setTimeout(ask, retryPause(++this.asks, 0));
  }

  private askShell(): void {
    const again = () => this.getQuDaoInfo();
    const text = host.NativeShell?.callStatic('InternalPurchaseSourced', 'rebackopentoke');
    const data = parseAnswer<{ Q_Token: string; clientInfo: string }>(text ?? '');
    if (data?.Q_Token) this.regRequest('', data.Q_Token, Game.I.channel_type, again, data.clientInfo);
    else again();
  }

  private startOver(point: ReportEnum): void {
    report(point);
    this.showWWPrefab();
  }
}

function paymentFields(kind: PayKind): QueryValues {
  const { channel_type, Q_Pid, clientInfo, user_id } = Game.I;
  const service = kind === PayKind.wechat ? 'weixin' : kind === PayKind.alipay ? 'alipay' : 'apple';
  return {
    sdk: isChannelShell() ? channel_type : service,
    ...appFields(),
    user_id: user_id || '0',
    ext: isChannelShell() ? `${Q_Pid}|${clientInfo}` : '',
    platform: 'h5',
    price: 0,
    order_id: '',
    goods_name: '',
    goods_desc: '',
    goods_id: 0,
    server_id: 0,
    server_name: '',
    buy_num: 1,
    role_id: 1,
    role_name: '',
    notify_url: '',
    extra: '',
    sign: '',
    fv: 0,
    onlineSecond: 0,
    level: 0,
  };
}
