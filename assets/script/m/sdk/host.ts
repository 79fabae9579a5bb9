/**
 * What a mini-game platform or an app shell puts on the page before the client starts. In a plain browser none of it
 * is there. The sandbox has a stand-in for each.
 */
import type { PaidOrder } from './Game';

export type MiniGamePlatform = 'wechat' | 'vivo' | 'xiaomi' | 'oppo';

/** What the surroundings tell the client about the deployment and the device; all of it lands on `Game`. */
export interface LaunchData {
  game_id?: number;
  channel_id?: number;
  cps_id?: number;
  platform?: string;
  uuid?: string;
  sys_ver?: string;
  ios_app_ver?: string;
  phone_model?: string;
  notchHight?: number;
  bottomHight?: number;
  nocharge?: number;
  share_turn?: number;
  showMoreGame?: number;
  customerService?: number;
  curVersion?: number;
  noJump?: boolean;
  ios_ver_Type?: number;
  channel_type?: string;
  clientInfo?: string;
  Q_Token?: string;
  Q_Pid?: string;
}

export interface MiniGameAccount {
  user_id: string;
  user_token: string;
  channel_open_id: string;
}

export interface LoginKit {
  login(onSuccess: (account: MiniGameAccount) => void, onRefused: () => void): void;
}

export interface OtherGame {
  game_id: number;
  tunnel_id: number;
  title?: string;
  /** The address of its picture. */
  icon?: string;
  /** 0 jumps to the game, 1 shows `preview_img`. */
  jump_type: 0 | 1;
  jump_appid: string;
  jump_path: string;
  preview_img: string;
}

export interface LiveTask {
  id: number;
  title?: string;
  /** 1 not met, 2 claimable, 3 claimed. */
  status: number;
}

export interface LiveTaskClaim {
  live_id: number;
  role_id: number | string;
  role_name: string;
  server_id: number | string;
  server_name: string;
  level: number;
}

export interface MiniGameHost {
  platform: MiniGamePlatform;
  launch: LaunchData;
  loginKit: LoginKit;
  /** Set when this game has been replaced by another. */
  successor?: { notice: string; appId: string; path: string };
  loadSubPackage(name: string, onLoaded: () => void, onFailed: () => void): void;
  share(message: { title: string; query: string; imageUrl: string }): void;
  openGame(appId: string, path: string): void;
  openOfficialAccount(): void;
  openCustomerService?(userId: number, nick: string): void;
  copy(text: string): void;
  report(event: object): void;
  moreGames(done: (games: OtherGame[]) => void): void;
  liveTasks(activityId: number, done: (tasks: LiveTask[]) => void): void;
  claimLiveTask(claim: LiveTaskClaim, done: (task: LiveTask) => void): void;
}

export interface NativeShell {
  launch: LaunchData;
  /** The reflection bridge: calls a static method of the shell and answers its text. */
  callStatic(className: string, method: string): string;
  restart(): void;
  copy?(text: string): void;
  /** The device's protected credential storage. */
  vault?: { get(key: string): string | null; set(key: string, text: string): void };
}

/** The iOS shell's script runner. */
export interface ScriptRunner {
  /** Version of the script package. */
  path: string;
  is_auth: boolean;
  inAppPurchase?: boolean;
  inAppOffers?: boolean;
  getLocalScript(name: string, onRun: () => void, onFailed: () => void): void;
  getScript(base: string, name: string, version: string, onRun: () => void, onFailed: () => void): void;
}

export interface WeChatPayResult {
  /** There when the money has been taken and the client is to ask for the goods. */
  paidOrder?: PaidOrder;
  [field: string]: unknown;
}

export interface Host {
  MiniGame?: MiniGameHost;
  NativeShell?: NativeShell;
  RunM?: ScriptRunner;
  Wx_PingTai_Sdk?: {
    /** A text is the address of a code to scan. */
    pay(order: string, done: (result?: WeChatPayResult | string) => void): void;
    msgCheckFun?(text: string, done: (answer: { errcode?: number }) => void): void;
  };
  Channel_SDK?: {
    loginReport?(userId: string, isNew: number): void;
    pay?(parameters: string, kind: number): void;
  };
  /** The Android shell's web-view bridge. */
  WebViewBridge?: { callHandler(name: string, data: object): void };
}

export const host = globalThis as Host;

/** Raised on the window once a mini game's start-up has stored "wechat_userData". */
export const USER_DATA_LOADED = 'userDataHasLoad';

export const isMiniGame = (): boolean => host.MiniGame !== undefined;
export const isWeChatGame = (): boolean => host.MiniGame?.platform === 'wechat';
export const isXiaomiGame = (): boolean => host.MiniGame?.platform === 'xiaomi';
export const isNative = (): boolean => host.NativeShell !== undefined;
