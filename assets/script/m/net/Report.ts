import { lasting } from '#m/uts/single';
import { sendPoints } from '#page/IndexGlobal';

/** The client's progress points. The numbers reach the statistics, so a point keeps its own for good. */
export enum ReportEnum {
  // Client entry
  GameStartOnLoad = 61000,
  Mpq0Loaded = 61001,
  RootLoaded = 61002,
  RootLoadFailed = 61003,

  // Login view
  LoadJsonConfig = 61100,
  LoadMpq = 61101,
  LoadMpqSuc = 61102,
  SubPackageLoaded = 61103,
  SubPackageLoadFailed = 61104,
  LoadGameConfig = 61105,
  EnterPopup = 61106,
  EnterPopupButton = 61107,
  PataGuideLoadSucc = 61108,
  PataGuideLoadFail = 61109,

  // Game-side start
  LoadMainUI = 61200,
  EnterGame = 61201,

  // WeChat authorisation
  BeforeAuthRequest = 61300,
  AuthLogin = 61301,
  AuthFailedRetry = 61302,
  AuthFailed = 61303,

  // Role creation
  CreateRoleLoaded = 61400,
  CreateRoleGetNick = 61401,
  CreateRoleSexMale = 61402,
  CreateRoleSexFemale = 61403,
  CreateRoleFinished = 61404,
  CreateRoleFinished1 = 61405,
  CreateRoleFinished2 = 61406,
  CreateRoleFinished4 = 61407,
  CreateRoleFinished5 = 61408,
  CreateRoleFinished6 = 61409,
  CreateRoleFinished7 = 61410,
  CreateRoleFinishedEnd = 61411,

  // Login in the iOS shell
  getConfig_Info = 61500,
  getConig_InfSuc = 61501,
  getUsrInfo = 61502,
  getUsrInfoSuc = 61503,
  getUsrInfoFal = 61504,
  send_Log = 61505,
  LogReg_Suc = 61506,
  LogReg_Fal = 61507,
  G_ServList = 61508,
  G_ServListSuc = 61509,
  G_ServListFal = 61510,
  G_NoticSuc = 61511,
  G_NoticFal = 61512,

  // Game features
  BatResult_close = 62000,
  ChongBang_getRwd = 62001,
  CDKey_Start = 62002,
  CDKey_RedeemCode = 62003,
  Frient_Show_Clk = 62004,
  ClickFirstPayPop = 62005,
  Stage_AutoFgt = 62006,
  PataGuideSkip = 62007,
  PataGuideWin = 62008,
  PataGuideFail = 62009,
  Player_PvP_Fgt = 62010,
  JJC_Fgt_Clk = 62011,
  LoginGainUI = 62012,
  LoginGainAward = 62013,
}

const GATHER_MS = 1000;

/** Reports how far players get, to the same endpoint as the page's own points. Never throws, never answers. */
export class Report {
  static get I(): Report {
    return lasting(Report);
  }

  private gathered: { id: number; time: number }[] = [];
  private timer: ReturnType<typeof setTimeout> | undefined;

  /** Sends the point at once, behind those that were still waiting. */
  Send(point: ReportEnum): void {
    this.SendDelay(point);
    this.flush();
  }

  /** Sends the point within a second, in one request with the others of that second. */
  SendDelay(point: ReportEnum): void {
    this.gathered.push({ id: point, time: Date.now() });
    this.timer ??= setTimeout(() => this.flush(), GATHER_MS);
  }

  iOSSendDelay(point: ReportEnum): void {
    this.SendDelay(point);
  }

  private flush(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    sendPoints(this.gathered.splice(0));
  }
}
