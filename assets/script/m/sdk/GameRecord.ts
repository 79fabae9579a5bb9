import { PlatformEnum } from '#m/cfg/PlatformEnum';
import type { LoginKit, MiniGamePlatform } from '#m/sdk/host';
import type { ServerList } from '#m/sdk/servers';
import type { WorldLevelInfo } from '#types/proto';

/** What the platform and the game server have told the client about the player and the deployment. See `Game`. */
export class GameRecord {
  protected static instance: GameRecord | undefined;

  /** `Game.I` for code that only reads. Importing `Game` would tie it into the circle of the login screens. */
  static get current(): Readonly<GameRecord> {
    return GameRecord.instance ?? new GameRecord();
  }

  isWXDebug = false;
  /** Sent as `ver` to the platform host. */
  version = 1009;
  /** When the game side started, in ms on the device clock; 0 before. */
  StartTime = 0;
  /** Keeps role creation from moving the page to another client version. */
  noJump = false;
  game_id = 0;
  channel_id = 0;
  /** The platform's user id, not the role's. */
  user_id = '0';
  user_token = '';
  enterScene = 0;
  timestamp = '';
  /** 0 no identity bound, 1 a minor, 2 an adult. */
  IsRealName = 2;
  verified = false;
  cps_id = 0;
  show_notice = 0;
  share_title = '';
  share_imgurl = '';
  canShare = false;
  share_id = 0;
  enter_share_id = 0;
  plot_open = 0;
  ad_id = 0;
  from_user_id = 0;
  sys_ver = '';
  ios_app_ver = '';
  phone_model = '';
  notchHight = 0;
  bottomHight = 0;
  /** A WeChat authorisation code handed in by the page. */
  codeString = '';
  /** The adapter's own copy; the live record is that of `NetMgr`. */
  server = { accountId: 0, serverId: 0, ws: '', wss: '', userId: 0 as number | string };
  hasBindPhone = 0;
  /** In days, as the two below. */
  ServerOpenAge = 0;
  UnionServerOpenAge = 0;
  /** 0 when the server was never merged. */
  MergeServerOpenAge = 0;
  worldLevelInfo: WorldLevelInfo | null = null;
  /** A role has been created since the client started. */
  firstInGame = false;
  openTipsSwitch = true;
  addItemSwitch = false;
  curVersion = 0;
  selectVersion = 0;
  extClientInfo = '';
  /** The player already follows the platform's official account. */
  focus = false;
  wechatAppId = '';
  midasAppId = '';
  jsCode = '';
  SdkObj: LoginKit | null = null;
  /** A value of `PlatformEnum`. */
  platform = '';
  /** The player's open id on the mini-game platform. */
  sessionId = '';
  /** Together with the platform `weGameIos`: paid features are off. */
  nocharge = 0;
  cfgVer = '';
  uuid = '';
  redBagShow = false;
  customerService = 0;
  showMoreGame = 0;
  share_turn = 0;
  serverList: ServerList | null = null;
  clientInfo = '';
  Q_Token = '';
  Q_Pid = '';
  channel_type = '';
  /** A value of `GameVersion_Type`. */
  ios_ver_Type = 0;
  readonly smallGameMap: MiniGamePlatform[] = ['wechat', 'vivo', 'xiaomi', 'oppo'];

  /** Nothing may lead to a purchase, or speak of one. */
  get paymentsAreOff(): boolean {
    return Boolean(this.nocharge) && this.platform === PlatformEnum.weGameIos;
  }
}
