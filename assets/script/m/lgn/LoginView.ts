/*
 * Finds a way in for the player, by a running ticket, the page's platform kit, a link, a stored
 * ticket or a platform panel, and leads on to loading or to role creation. Loading runs StartData
 * once, then connects with the record of PreLoginData. The view stays up until `hide` finds login
 * and first map done. The paths share `type`, which tells whether a late prefab is still wanted,
 * `data`, which bars panels once loading has begun, and `reconnecting`.
 */
import { instantiate, isValid, type Label, type Node, type Sprite } from '#engine';
import { FrameConfig } from '#m/cfg/ComCfg';
import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { GmCfg } from '#m/cfg/GmCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { loadGamePackages } from '#m/lgn/gamePackages';
import { type LoadBar, LoadSlot } from '#m/lgn/LoadBar';
import { ticketOfLink } from '#m/lgn/loginLink';
import { mustLoad } from '#m/lgn/mustLoad';
import { PreLoginData } from '#m/lgn/PreLoginData';
import { showPageBackground } from '#m/lgn/pageBackground';
import { StartData } from '#m/lgn/StartData';
import {
  chosenArea,
  resumeRunningTicket,
  splitAddresses,
  storedAccount,
  storedTicket,
  type Ticket,
  takeReconnection,
  useTicket,
} from '#m/lgn/ticket';
import type { ClearTips } from '#m/login/ClearTips';
import { CreateRole } from '#m/login/CreateRole';
import { Loading } from '#m/login/Loading';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { LoginXieyi2 } from '#m/login/LoginXieyi2';
import { StartGame } from '#m/login/StartGame';
import { Welcom } from '#m/login/Welcom';
import { CouldAni } from '#m/map/CouldAni';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Report, ReportEnum } from '#m/net/Report';
import { GmPcy } from '#m/pcy/GmPcy';
import { Game } from '#m/sdk/Game';
import { host, isNative, isWeChatGame } from '#m/sdk/host';
import { iOSSDK, type ServerLogin } from '#m/sdk/iOSSDK';
import type { ServerInfo } from '#m/sdk/servers';
import { loginWithCode } from '#m/sdk/wechatCode';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { keepWindowDress } from '#m/ui/windowDress';
import { storage } from '#m/uts/storage';
import { Tool } from '#m/uts/Tool';
import { Utils } from '#m/uts/Utils';
import { page } from '#page/page';

/**
 * The order counts: a start-game prefab that arrives late is dropped when the current value is
 * below `startGame`.
 */
export enum LoginPanel {
  none = 0,
  platformLogin = 1,
  startGame = 2,
  startGameRefreshed = 3,
}

/** A player who was thrown out is patient, and the server may be restarting: about a minute of tries. */
const OPENINGS = { fresh: 3, reconnecting: 18 };
/**
 * Together with the 0.4, 0.1 and 0.3 of StartData this makes 1, so the bar is full even if the
 * time slot has added nothing.
 */
const FINAL_SHARE = 0.2;

/** The login layer's view: finds out who logs in, loads what the game needs, and closes when the game stands. */
export class LoginView extends CmpBse {
  declare static readonly I: LoginView | null;

  /** The callback of the barrier "LoginViewHide". */
  static hide(): void {
    const view = LoginView.I;
    // If the view is gone, or login or the first map is still missing, the call does nothing and
    // the view stays.
    if (!isValid(view) || !GmMgr.I.loginSuccess || !MapCfg.I.firstLoadMapComplete) return;
    ResMgr.I.sweep.canAutoClean = true;
    if (!RoleM.I.d.Welcome) Welcom.arrange();
    E.I.onE(EId.On_StartHearBeat);
    if (view.reconnecting) E.I.onE(EId.On_ReLogin_Success);
    // Both events go out while the view still stands; it closes only after this delay.
    view.after(FrameConfig.FrameRateTime, () => view.close());
  }

  txtVer!: Label;
  txtPro!: Label;
  GameTitle!: Sprite;
  BgSp!: Sprite;
  loadbar!: LoadBar;
  ClearTipsPanel!: ClearTips;
  type = LoginPanel.platformLogin;
  isSubPackageLoaded = true;

  private _startGame: Node | null = null;
  /**
   * True while the prefab is on its way, so that a second request does not load it twice.
   */
  private startGameLoads = false;
  /**
   * Set when loading begins and kept from then on, which makes it the mark that loading has
   * started.
   */
  private data?: StartData;
  private reconnecting = false;

  override onLoad(): void {
    showPageBackground(this.BgSp);
    const version = page.ClientVer;
    this.txtVer.string = version ? `${version.codeVersion}|${version.dataVersion}` : GmCfg.I.VER;
    // Yields a path only on native iOS with `is_auth` exactly false; an undefined `is_auth` leaves
    // the title picture as it is.
    const ownLogo = GmCfg.I.os_IOS_Native && host.RunM?.is_auth === false && GlobalConfig.LogoResPath;
    const title = isWeChatGame() ? 'i/m/login/loginView/splash' : ownLogo;
    if (title) Utils.I.setSprite(this.GameTitle, title);
    this.addE(EId.On_Barrier_Progress, this.setProTxt);
  }

  override start(): void {
    this.loadbar.node.active = false;
    // The iOS shell has no second tab, and logs in to its server anew.
    const resumes = (page.SDK || !GmCfg.I.os_IOS_Native) && resumeRunningTicket();
    // Settled once for the whole view: it later grants 18 openings instead of 3 and makes `hide`
    // announce the relogin.
    this.reconnecting = resumes || !!storage.get('reconnection');
    // The first match wins. A running ticket skips every login step, and the page's kit goes
    // before the native iOS panel.
    if (resumes) this.loadResource();
    else if (page.SDK) this.pf_login();
    else if (GmCfg.I.os_IOS_Native) this.changeView(this.type);
    else this.loginWithoutKit();
    LoginXieyi2.showIfDue();
    this.loadSubPackage();
  }

  /** The page has logged the account in through the platform kit and left the reply in storage. */
  pf_login(): void {
    // A missing reply, or one without `user_id`, gives no fresh ticket. The stored ticket then
    // counts only for a player who comes back; with neither, Loading is shown.
    const { user_id: userId, account_id: accountId = '', sign: token = '', ip } = storedAccount() ?? {};
    const comesBack = takeReconnection();
    const fresh = userId ? { userId, accountId, token, areaId: chosenArea(), ...splitAddresses(ip) } : undefined;
    const ticket = fresh ?? (comesBack ? storedTicket() : undefined);
    if (ticket) this.enterWith(ticket);
    else Loading.show();
  }

  /** After a server login: into the game, or first to role creation. */
  enterServer(server: ServerInfo, login: ServerLogin): void {
    // An empty or zero `user_id` leads to role creation, with the chosen server left in a static
    // field before Loading is shown.
    if (login.user_id) {
      this.loadResource();
    } else {
      CreateRole.CreateData = server;
      this.changeView(LoginPanel.none);
      Loading.show();
    }
  }

  /**
   * Start-game requests keep a panel that already stands, and only `startGameRefreshed` redraws
   * it. Any other type destroys it first; `none` stops there, while `platformLogin` goes on to the
   * platform's login.
   */
  changeView(type: LoginPanel): void {
    // A late answer of the platform must not put a panel over the loading.
    if (this.data && type !== LoginPanel.none) return;
    this.type = type;
    if (type === LoginPanel.startGame || type === LoginPanel.startGameRefreshed) {
      if (!this._startGame) this.loadStartGame();
      else if (type === LoginPanel.startGameRefreshed) this._startGame.getComponent(StartGame)?.reFreshUI();
      return;
    }
    this._startGame?.destroy();
    this._startGame = null;
    if (type === LoginPanel.none) return;
    Tool.I.log('platform:', Game.I.platform);
    Game.I.Login(this.node);
  }

  setProTxt(text: string): void {
    this.txtPro.string = text;
  }

  loadSubPackage(): void {
    this.isSubPackageLoaded = false;
    this.setProTxt('aabb.js');
    void loadGamePackages().then(() => {
      this.isSubPackageLoaded = true;
    });
  }

  loadResource(): void {
    this.initUserLoginRes();
  }

  /** Loads the game's data and then starts the game side. Runs once per view. */
  initUserLoginRes(): void {
    if (this.data) return;
    // Also sets `type` to `none`, so that a start-game prefab still under way is discarded when it
    // arrives.
    this.changeView(LoginPanel.none);
    Report.I.SendDelay(ReportEnum.LoadJsonConfig);
    this.loadbar.begin();
    this.ClearTipsPanel.watch(this.loadbar);
    this.data = new StartData(this.loadbar, (step) => this.setProTxt(step));
    // A false answer means that a restart took the view, and the chain ends quietly. The catch
    // also covers `loadResInit`, whose promise is returned into the chain.
    this.data
      .load()
      .then((loaded) => (loaded ? this.loadResInit() : undefined))
      .catch((error) => {
        console.error('the start-up loading failed:', error);
        LoginMsgBox.show('');
      });
  }

  /** Opens the socket and starts the game side in one go, so that every handler stands before the first reply. */
  private async loadResInit(): Promise<void> {
    // Both waits run side by side. The second ends with the callback in which `loaded` has reached
    // `total`.
    await Promise.all([
      loadGamePackages(),
      new Promise<void>((resolve) =>
        ResMgr.I.loadAdvance('init', (_one, _of, loaded, total) => loaded === total && resolve()),
      ),
    ]);
    // The view may have been destroyed during the wait; without this check the old view would
    // still open a connection.
    if (!this.isValid) return;
    this.loadbar.fill(LoadSlot.finalStep, FINAL_SHARE);
    const { loginData } = PreLoginData.I;
    const openings = this.reconnecting ? OPENINGS.reconnecting : OPENINGS.fresh;
    // The record allows a number as account id, but a string is passed on. The spread makes a
    // copy, so the shared record keeps its own value.
    NetMgr.I.connect({ ...loginData, AccountId: String(loginData.AccountId) }, openings);
    E.I.onE(EId.On_StartSub);
  }

  /**
   * A ticket in the link beats the stored one, which counts only for a player who comes back.
   * Without a ticket, WeChat gets the panel at once; elsewhere a user token is tried before a
   * code, and the panel is the last resort.
   */
  private loginWithoutKit(): void {
    const comesBack = takeReconnection();
    const ticket = ticketOfLink() ?? (comesBack ? storedTicket() : undefined);
    const showPanel = () => this.changeView(this.type);
    if (ticket) this.enterWith(ticket);
    else if (isWeChatGame()) showPanel();
    else if (Game.I.user_token) iOSSDK.I.regRequest('', '');
    else if (Game.I.codeString) loginWithCode(Game.I.codeString, showPanel);
    else showPanel();
  }

  private enterWith(ticket: Ticket): void {
    useTicket(ticket);
    this.loadResource();
  }

  private loadStartGame(): void {
    if (this.startGameLoads) return;
    this.startGameLoads = true;
    mustLoad.prefab('p/m/login/startGame', this, (prefab) => {
      this.startGameLoads = false;
      // The wish may have changed during the load: under `none` or `platformLogin` nothing is
      // built.
      if (this.type < LoginPanel.startGame) return;
      this._startGame = instantiate(prefab);
      this.node.addChild(this._startGame);
    });
  }

  private close(): void {
    GmPcy.I.drawShownTexts(CouldAni.shown);
    UIMgr.I.closePrefab(UI_PH.LoginView);
    GmMgr.I.loginUI?.destroy();
    GmMgr.I.loginUI = null;
    // This group holds the reconnect dialog, which must be at hand before the network fails.
    ResMgr.I.loadAdvance('load');
    keepWindowDress();
    // A browser on iOS is ended by the system long before memory runs out elsewhere.
    if (page.MPQDB && page.resFileData && GmCfg.I.isIOS && !isNative()) this.data?.arriveAtLatch('viewClosed');
  }
}
