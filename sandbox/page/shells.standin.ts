/*
 * Puts a simulated app shell or mini-game platform on `host`, so that the client can run in an
 * ordinary browser page. The page's query picks the shell and may change its launch data. What the
 * client then asks is either appended to the global `shellCalls` or acted out with scripts,
 * session storage and requests to the player's own path. Payments go through `openWallet`.
 * `installShell` creates `shellCalls` before it installs anything; whoever calls `installMiniGame`
 * directly needs that list in place before the client shares, pays or copies.
 */
import type { PaidOrder } from '#m/sdk/Game';
import { host, type LaunchData, type MiniGamePlatform, USER_DATA_LOADED } from '#m/sdk/host';
import { storage } from '#m/uts/storage';
import { versionedName } from '#page/hashedNames';
import { page } from '#page/page';
import { openIdOf, pageQuery, playerName, playerPath } from './visit';
import { openWallet } from './wallet';

declare global {
  /** What the client has asked of the stand-in shell, for journeys to read. */
  var shellCalls: [name: string, ...values: unknown[]][];
}

const CHANNEL_SHELL = 3;
const PACKAGES: Record<string, string> = { sub1: '/subpackages1/aaa.js', sub2: '/subpackages1/sub2.js' };

/**
 * Makes a recorder for one call. The list is looked up when the call comes, not when the recorder
 * is made, and the client gets undefined back.
 */
const noted =
  (name: string) =>
  (...values: unknown[]) =>
    void shellCalls.push([name, ...values]);

/**
 * The app shells and mini-game platforms, chosen by `?shell=ios|channel|android|wechat|xiaomi`.
 * `?launch=` is a JSON record laid over the launch data; `?moved=1` says that a mini game has a successor.
 */
export default function installShell(): void {
  const shell = pageQuery().get('shell');
  // The query's record is spread last and so wins: `?launch={"channel_id":5}` gives channel 5 and
  // leaves the other two at 1. Text that is not JSON throws here, before any shell is installed.
  const launch: LaunchData = {
    game_id: 1,
    channel_id: 1,
    share_turn: 1,
    ...JSON.parse(pageQuery().get('launch') ?? '{}'),
  };
  globalThis.shellCalls = [];
  if (shell === 'ios') installIOS(launch);
  // `launch` comes last here too, so the query can replace each of these channel fields.
  if (shell === 'channel') installIOS({ ios_ver_Type: CHANNEL_SHELL, channel_type: 'sandbox', Q_Pid: '7', ...launch });
  if (shell === 'wechat' || shell === 'xiaomi') installMiniGame(shell, launch);
  if (shell === 'android') {
    host.WebViewBridge = { callHandler: noted('callHandler') };
  }
}

/**
 * Both handlers are on the element before it is appended, since appending starts the load.
 */
function runScript(address: string, onRun: () => void, onFailed: () => void): void {
  const script = Object.assign(document.createElement('script'), { src: address, onload: onRun, onerror: onFailed });
  document.head.append(script);
}

function installIOS(launch: LaunchData): void {
  // Counts the asks of this page load; a reload starts again at 0 and so with the empty answer.
  let asks = 0;
  host.NativeShell = {
    launch,
    // As on a device, the channel has nothing at the first ask.
    callStatic: () => (asks++ === 0 ? '' : JSON.stringify({ Q_Token: 'channel-token', clientInfo: 'sandbox' })),
    restart: () => location.reload(),
    copy: noted('copy'),
    vault: {
      // Session storage outlives the reload that `restart` does. The prefix keeps these entries
      // apart from the `script:` ones below.
      get: (key) => sessionStorage.getItem(`vault:${key}`),
      set: (key, text) => sessionStorage.setItem(`vault:${key}`, text),
    },
  };
  host.RunM = {
    path: '1',
    is_auth: true,
    inAppPurchase: pageQuery().has('iap'),
    getScript(base, name, _version, onRun, onFailed) {
      // The address is noted before the script has loaded, so `getLocalScript` finds it in the
      // same tab after a reload, even if this load fails.
      sessionStorage.setItem(`script:${name}`, base + name);
      runScript(base + name, onRun, onFailed);
    },
    getLocalScript(name, onRun, onFailed) {
      const kept = sessionStorage.getItem(`script:${name}`);
      // A name that `getScript` has not fetched in this tab fails at once, within the call itself.
      if (kept) runScript(kept, onRun, onFailed);
      else onFailed();
    },
  };
  host.Channel_SDK = {
    loginReport: noted('loginReport'),
    pay(order, kind) {
      shellCalls.push(['pay', order, kind]);
      // Only the game server tells the client of the outcome.
      void openWallet(order, () => {});
    },
  };
}

const askPlatform = (matter: string) =>
  fetch(`${playerPath(playerName())}/kit/${matter}`).then((reply) => reply.json());

/** With it the client asks the game's service for the goods. */
function paidOrder(order: string): PaidOrder {
  // The order arrives as JSON text; its `order_id` comes back as `OrderSn`, which ties the payment
  // to the order.
  const { order_id } = JSON.parse(order);
  return {
    CallbackUri: `${location.origin}${playerPath(playerName())}/kit/deliver`,
    IsSandbox: 1,
    PaySign: 'sandbox',
    AppID: 'sandbox',
    BuyQuantity: 1,
    OrderSn: order_id,
  };
}

export function installMiniGame(platform: MiniGamePlatform, launch: LaunchData): void {
  const user = { user_id: playerName(), user_token: `kit-${playerName()}` };
  const successor = { notice: '本游戏已迁往新家，角色与道具都已为道友保留。', appId: 'successor', path: '/' };
  host.MiniGame = {
    platform,
    launch: { platform: 'xyx_android', ...launch },
    loginKit: {
      // The timeout lets `login` return before `onSuccess` runs.
      login: (onSuccess) => setTimeout(() => onSuccess({ ...user, channel_open_id: openIdOf(user.user_id) })),
    },
    successor: pageQuery().has('moved') ? successor : undefined,
    loadSubPackage(name, onLoaded, onFailed) {
      // With a known hash the file is asked for under its versioned name, otherwise under the
      // plain one: `sub2` then becomes `./subpackages1/sub2.js`, relative to the page.
      const hash = page.resHashMap?.[PACKAGES[name]];
      runScript(`.${hash ? versionedName(PACKAGES[name], hash) : PACKAGES[name]}`, onLoaded, onFailed);
    },
    share(message) {
      shellCalls.push(['share', message]);
      // The platform tells the game's own service when somebody follows the invitation.
      void askPlatform(`shared?${message.query}`);
    },
    openGame: noted('openGame'),
    openOfficialAccount: noted('openOfficialAccount'),
    copy: noted('copy'),
    report: noted('report'),
    openCustomerService: noted('openCustomerService'),
    moreGames: (done) => done([]),
    liveTasks: (_activity, done) => void askPlatform('liveTasks').then(done),
    claimLiveTask: ({ live_id }, done) => void askPlatform(`claimLiveTask?id=${live_id}`).then(done),
  };
  // Xiaomi is complete at this point; the payment, the text check and the delayed sign-in below
  // are added for WeChat alone.
  if (platform !== 'wechat') return;
  host.Wx_PingTai_Sdk = {
    pay(order, done) {
      shellCalls.push(['pay', order]);
      // Tag 0 is turned into the paid order that the client passes on; another tag goes through as
      // it is, so 1 becomes `{ tag: 1 }`.
      const report = (tag: number) => done(tag === 0 ? { paidOrder: paidOrder(order) } : { tag });
      void openWallet(order, report, true);
    },
    msgCheckFun: (text, done) => done({ errcode: text.includes('外挂') ? 87014 : 0 }),
  };
  // The platform's own start-up signs the player in beside the client's.
  setTimeout(() => {
    // The user is stored before the event goes out, so that a listener finds the data already
    // there.
    storage.setJson('wechat_userData', user);
    dispatchEvent(new Event(USER_DATA_LOADED));
  }, 300);
}
