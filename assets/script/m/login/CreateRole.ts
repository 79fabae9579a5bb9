/*
 * Lets the player pick a sex and a name, sends the role to the web service and turns a good answer
 * into a ticket for the game server. onLoad() chooses the server, fetches a random name and shows
 * the first model; the start button passes checks of name and account before sendCreation(). Pages
 * with a kit (page.SDK) take the server from storage, others from maxInfo. The creating flag
 * admits one request at a time, and mayHaveRole remembers a lost answer, so that a later refusal
 * because of an existing role becomes a login instead of an error.
 */
import { act, type EditBox, instantiate, type Label, type Node, Toggle } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { GmCfg } from '#m/cfg/GmCfg';
import { LoginPanel, LoginView } from '#m/lgn/LoginView';
import { mustLoad } from '#m/lgn/mustLoad';
import { splitAddresses, storedAddresses, useTicket } from '#m/lgn/ticket';
import {
  addressOfVersion,
  BUTTON_SHIMMER,
  creatingAccount,
  HAS_A_ROLE,
  ROLE_MODELS,
  type RoleChoice,
  refusalText,
  type Sex,
  storedServers,
} from '#m/login/newRole';
import { AudEng, AudioBGUri, AudioEffectUri } from '#m/mgr/AudEng';
import { HtpReq } from '#m/net/HtpReq';
import { NetMgr } from '#m/net/NetMgr';
import { Report, ReportEnum } from '#m/net/Report';
import { encoded, parseAnswer } from '#m/net/webText';
import { Game } from '#m/sdk/Game';
import { host, isWeChatGame } from '#m/sdk/host';
import { iOSSDK } from '#m/sdk/iOSSDK';
import { pickServer, type ServerInfo } from '#m/sdk/servers';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { retryPause } from '#m/uts/retry';
import { storage } from '#m/uts/storage';
import { logInAgain } from '#page/kitLogin';
import { page } from '#page/page';

interface Created {
  code: number;
  msg: number | string;
  data: { userid: number | string };
}

const ROLES: Record<Sex, RoleChoice> = { 1: { RoleID: 1, Sex: 1 }, 2: { RoleID: 2, Sex: 2 } };
const ROLE_IDS = 6;
const TIPS: Record<Sex, string> = { 1: '仗剑踏云，一念破九霄', 2: '凌波御风，素手摘星辰' };
const FEMALE_X = 20;
const SWITCH_SECONDS = 0.5;
const NUDGE_SECONDS = 5;
const MAX_NAME_REPEATS = 20;
const CREATE_AGAIN_MS = 1000;
const VOLUME = 0.5;

/** Role creation: the new player picks a sex and a name, the web service makes the role, and the loading begins. */
export class CreateRole extends CmpBse {
  static override readonly nodeNames = ['SexRadio/toggle1', 'SexRadio/toggle2'];
  /** The server that the player has chosen; without one, a recommended server is taken. */
  static CreateData: ServerInfo | null = null;

  BtnStart!: Node;
  BtnGetName!: Node;
  NickLabel!: EditBox;
  SexRadio!: Node;
  CurRole!: Node;
  tip!: Label;
  curRoleInfo: RoleChoice | null = null;
  /**
   * True for SWITCH_SECONDS after a switch begins; moveRole() turns down other calls meanwhile.
   */
  switchAniIng = false;
  maxInfo: ServerInfo | null = null;
  /** Refused random names. */
  NameTimes = 0;
  private nameFailures = 0;

  private readonly models = new Map<Sex, Node | null>();
  /** What the toggles say, which during a switch may be ahead of the model. */
  private chosen: RoleChoice | null = null;
  private creating = false;
  /** A request went out whose answer never came, so the role may have been made. */
  private mayHaveRole = false;

  override onLoad(): void {
    Report.I.SendDelay(ReportEnum.CreateRoleLoaded);
    AiaCfg.I.showEffect(BUTTON_SHIMMER, this.BtnStart, 'loop');
    AudEng.I.onBGVolChange(VOLUME);
    AudEng.I.onEffVolChange(VOLUME);
    AudEng.I.playBgMusic(AudioBGUri.CreateRoleBG);
    UIMgr.I.clk(this.BtnStart, this.onStartTapped, this);
    UIMgr.I.clk(this.BtnGetName, this.onDiceTapped, this);
    this.bindSex(1, ReportEnum.CreateRoleSexMale);
    this.bindSex(2, ReportEnum.CreateRoleSexFemale);
    this.changeChosedData(this.sexChoseGetData(1));
    this.schedule(this.timerUpdate, NUDGE_SECONDS);
    // Runs before getRandomNick(), whose area id can fall back to the maxInfo that is set here.
    this.requestServer();
    this.getRandomNick();
  }

  sexChoseGetData(sex: Sex): RoleChoice {
    return ROLES[sex];
  }

  /**
   * Records the choice even when moveRole() turns it down; the timer there catches up afterwards.
   */
  changeChosedData(role: RoleChoice): void {
    this.chosen = role;
    this.moveRole(role);
  }

  setTip(sex: Sex): void {
    this.tip.string = TIPS[sex];
  }

  /** Draws a hesitant player's eye to the button. */
  timerUpdate(): void {
    this.BtnStart.runAction(act.sequence(act.scaleTo(0.15, 1.08), act.scaleTo(0.25, 1)));
  }

  /** Answers false while the last switch is still under way. */
  moveRole(role: RoleChoice | null): boolean {
    if (this.switchAniIng) return false;
    this.switchAniIng = true;
    this.curRoleInfo = role;
    if (role) {
      this.loadModel(role.Sex);
      this.setTip(role.Sex);
    }
    this.showModel();
    this.scheduleOnce(() => {
      this.switchAniIng = false;
      // Tap female and then male within 0.5 s: chosen is already ROLES[1] while curRoleInfo is
      // still ROLES[2], so one more switch starts. Comparing references is enough because ROLES
      // holds a single object per sex.
      if (this.chosen !== this.curRoleInfo) this.moveRole(this.chosen);
    }, SWITCH_SECONDS);
    return true;
  }

  getRandomNick(then?: () => void): void {
    const fields = { areaid: storage.get('area_id') || this.maxInfo?.area_id || 0, cpsid: storage.get('cps_id') || 0 };
    const typed = this.NickLabel.string;
    const onAnswer = (text: string) => {
      if (!this.isValid) return;
      const answer = parseAnswer<{ code: number; data: { nick?: string } }>(text);
      if (!answer) console.warn('get nick error, res:', text);
      if (answer?.code === 1) {
        // A slow answer must not wipe out what the player has typed meanwhile.
        if (this.NickLabel.string === typed) this.NickLabel.string = answer.data?.nick || 'lala';
        then?.();
      } else if (!answer || ++this.NameTimes <= MAX_NAME_REPEATS) {
        // An unreadable answer does not count towards MAX_NAME_REPEATS, but a refusal does: 20
        // refusals are followed by another try, and the 21st ends them.
        const pause = retryPause(++this.nameFailures, 0);
        // The repeat is dropped when the player has changed the name during the pause.
        this.after(pause, () => this.NickLabel.string === typed && this.getRandomNick());
      }
    };
    HtpReq.I.post(`${GmCfg.I.httpUri}/api/getNick`, encoded(fields), onAnswer, null, true);
  }

  /** Chooses the new role's server. On a page with a kit the page has chosen it. */
  requestServer(): void {
    // Passing false shows a missing account as a toast without a report, since the player has not
    // asked for the role yet.
    if (page.SDK || !this.hasAccount(false)) return;
    const server = CreateRole.CreateData ?? pickServer(storedServers());
    if (!server) {
      refuse('服务器数据为空');
      return;
    }
    this.maxInfo = server;
    storage.setJson('maxInfo', server);
    NetMgr.I.server.serverId = server.server_id;
    NetMgr.I.server.areaId = server.area_id;

    const { curVersion, noJump } = Game.I;
    if (isWeChatGame() || !curVersion || noJump || !server.client_ver) return;
    // Compared as text, because one side may be a number and the other a string: 13 and "13" count
    // as equal.
    if (String(server.client_ver) === String(curVersion)) return;
    const address = addressOfVersion(location.href, server.client_ver);
    // A page outside any version folder would only load itself again.
    if (address !== location.href) location.assign(address);
  }

  createRoleRequest(): void {
    if (page.SDK) this.createRoleRequest1();
    else if (this.hasAccount(true) && this.hasName()) this.createOnChosenServer();
  }

  /** The variant for a page with a platform kit. */
  createRoleRequest1(): void {
    if (!this.hasAccount(true) || !this.hasName()) return;
    const serverId = storage.get('server_id') ?? '';
    const areaId = storage.get('area_id') ?? '';
    // The connection gets numbers, with 0 for a missing or unreadable id, while the request below
    // carries the stored text unchanged.
    NetMgr.I.server.serverId = Number.parseInt(serverId, 10) || 0;
    NetMgr.I.server.areaId = Number.parseInt(areaId, 10) || 0;
    this.sendCreation(this.nick, serverId, areaId);
  }

  createSuccess(answer: Pick<Created, 'data'>): void {
    const { accountId = '', token = '', addresses } = creatingAccount();
    const pair = page.SDK ? addresses : this.maxInfo?.server_addr;
    // A pair "a|b" gives a as ws and b as wss; without a pair the stored addresses serve.
    const sockets = pair ? splitAddresses(pair) : storedAddresses();
    // Checked before anything is closed or stored, so the player stays on this page when the
    // socket type in use has no address.
    if (!sockets[NetMgr.I.getWSType()]) {
      refuse('IP地址错误');
      return;
    }
    Game.I.firstInGame = true;
    this.colse();
    LoginView.I?.changeView(LoginPanel.none);
    useTicket({ userId: answer.data.userid, accountId, token, areaId: NetMgr.I.server.areaId, ...sockets });
    LoginView.I?.initUserLoginRes();
    Game.I.tellAndroidShell('actionRegister', answer.data.userid);
  }

  private get nick(): string {
    return this.NickLabel.string.trim();
  }

  private onStartTapped(): void {
    if (this.creating || !this.hasName()) return;
    Report.I.Send(ReportEnum.CreateRoleFinished);
    this.unschedule(this.timerUpdate);
    this.createRoleRequest();
  }

  private onDiceTapped(): void {
    Report.I.SendDelay(ReportEnum.CreateRoleGetNick);
    this.getRandomNick();
  }

  private bindSex(sex: Sex, point: ReportEnum): void {
    const { node } = this.SexRadio.need(`toggle${sex}`, Toggle);
    const onToggled = ({ isChecked }: Toggle) => {
      // An event from a toggle that goes off changes nothing, so one change of sex starts one
      // switch.
      if (!isChecked) return;
      this.changeChosedData(this.sexChoseGetData(sex));
      Report.I.Send(point);
    };
    node.on('toggle', onToggled, this);
    node.on('touchend', () => AudEng.I.playEffectMusic(AudioEffectUri.effect19), this);
  }

  private loadModel(sex: Sex): void {
    if (this.models.has(sex)) return;
    // The null entry marks a load under way, so switching to the same sex again does not start a
    // second one.
    this.models.set(sex, null);
    mustLoad.prefab(ROLE_MODELS[sex], this, (prefab) => {
      const model = instantiate(prefab);
      if (sex === 2) model.x = FEMALE_X;
      this.models.set(sex, model);
      this.CurRole.addChild(model);
      // The player may have switched back while the prefab loaded; showModel() then leaves this
      // model inactive.
      this.showModel();
    });
  }

  private showModel(): void {
    for (const [sex, model] of this.models) if (model) model.active = sex === this.curRoleInfo?.Sex;
    this.CurRole.stopAllActions();
    this.CurRole.opacity = 0;
    // The fade takes half the switch time, 0.25 s, so it is over before the next switch may begin.
    this.CurRole.runAction(act.fadeTo(SWITCH_SECONDS / 2, 255));
  }

  private hasAccount(reported: boolean): boolean {
    const { accountId, token } = creatingAccount();
    if (!accountId) refuse('用户ID获取错误', reported ? ReportEnum.CreateRoleFinished1 : undefined);
    else if (!token) refuse('Token获取错误', reported ? ReportEnum.CreateRoleFinished2 : undefined);
    return !!accountId && !!token;
  }

  private hasName(): boolean {
    if (!this.nick) refuse('昵称不能为空', ReportEnum.CreateRoleFinished4);
    return this.nick !== '';
  }

  private createOnChosenServer(): void {
    const { maxInfo: server, nick } = this;
    if (!server?.server_status) {
      if (server) refuse('当前服务器暂未开放', ReportEnum.CreateRoleFinished6);
      else refuse('服务器信息为空', ReportEnum.CreateRoleFinished5);
      return;
    }
    // Sends the name as it was read before the kit's check, so the checked name is the one that
    // goes out even if the field changes meanwhile.
    const send = () => this.sendCreation(nick, server.server_id ?? '', server.area_id ?? '');
    const kit = host.Wx_PingTai_Sdk;
    if (kit?.msgCheckFun) kit.msgCheckFun(nick, ({ errcode }) => (errcode ? refuse('昵称含有违法违规内容') : send()));
    else send();
  }

  private sendCreation(nick: string, server_id: number | string, area_id: number | string): void {
    // Asked again here because the kit's check may answer later: two taps can both pass
    // onStartTapped() before creating is set.
    if (this.creating) return;
    this.creating = true;
    const { accountId: account_id, token } = creatingAccount();
    // Without a choice a random whole number from 1 to 6 goes out: 0.99 gives 1 + floor(5.94) = 6.
    const role_id = this.chosen?.RoleID ?? 1 + Math.floor(Math.random() * ROLE_IDS);
    const check_word_url = storage.get('check_word_url') ?? '';
    const fields = encoded({ account_id, role_id, nick, server_id, area_id, token, check_word_url });
    const onLost = () => this.onAnswerLost();
    HtpReq.I.post(`${GmCfg.I.httpUri}/api/createRole`, fields, (text) => this.onCreationAnswer(text), onLost);
  }

  /**
   * On a page with a kit an unreadable answer leads to another request after one second; a request
   * that fails outright waits for the player's next tap. Both release creating first, or
   * sendCreation() would drop what follows.
   */
  private onAnswerLost(isAskedAgain = false): void {
    this.creating = false;
    this.mayHaveRole = true;
    if (isAskedAgain) this.after(CREATE_AGAIN_MS, () => this.createRoleRequest1());
    else refuse('网络异常，请稍后再试');
  }

  /** The service has made the role: another login says which. */
  private enterWithRole(): void {
    // Taken before the page closes, since the login's answer may come when this component is gone.
    const view = LoginView.I;
    const { maxInfo } = this;
    this.colse();
    if (page.SDK) logInAgain(() => view?.isValid && view.pf_login());
    else if (maxInfo) iOSSDK.I.LoginServer(maxInfo, (login) => view?.enterServer(maxInfo, login));
  }

  private onCreationAnswer(text: string): void {
    if (!this.isValid) return;
    const answer = parseAnswer<Created>(text);
    if (!answer) {
      // A proxy's error page may repeat the address, which holds the token.
      console.warn('api/createRole json parse error res:', text.replace(/\?[^\s"'<]+/g, '?…'));
      this.onAnswerLost(!!page.SDK);
      return;
    }
    this.creating = false;
    if (answer.code === 1 && answer.data) {
      Report.I.Send(ReportEnum.CreateRoleFinishedEnd);
      this.createSuccess({ data: answer.data });
    } else if (this.mayHaveRole && Number(answer.msg) === HAS_A_ROLE) {
      // Say the first request makes the role but its answer is lost: the second is refused with
      // HAS_A_ROLE, and the player is logged in to that role. With no lost answer before it, the
      // same refusal is shown as an error.
      this.enterWithRole();
    } else {
      refuse(refusalText(answer.msg || '创建角色失败'), ReportEnum.CreateRoleFinished7);
    }
  }
}

/**
 * Shows the reason as a toast, and sends a report only where a point is given; a point of 0 counts
 * as none.
 */
function refuse(reason: string, point?: ReportEnum): void {
  MsgToast.ShowWithColor(reason);
  if (point) Report.I.Send(point);
}
