import { storage } from '#m/uts/storage';
import { ajax } from './download';
import { gameRun, sayWhenSlow, tellPlayer } from './gameRun';
import { IndexGlobal, sendButton } from './IndexGlobal';
import type { KitLogin, PlatformKit } from './kit';
import { jmSwitchCall } from './kitNews';
import { page } from './page';
import { getQueryVariable } from './query';

const MIRROR_CHANNEL = 9;
const RETRY_MS = 1000;
const MOST_RETRIES = 61;
const SUCCESS = 200;

/** Storage key by member of `pfgame_conf`. */
const GAME_SETTINGS = {
  open_close_game: 'show_exit',
  is_follow: 'mp_redPkg_follow',
  unique_code: 'mp_redPkg_uniqueCode',
  open_spine_loading: 'open_spine_loading',
  open_pata_guide: 'open_pata_guide',
} as const;

/** Installs the payment object, lets the platform kit log the player in, and goes on to the web service. */
export function loginThroughKit(kit: PlatformKit): void {
  page.SDK = {
    pay(orderText, done) {
      const order = JSON.parse(orderText);
      // The rest of an order holds its signature.
      console.log('支付参数', order?.order_id ?? order?.cp_order_id ?? '');
      kit.pay(order, () => done?.());
    },
  };
  let isAnswered = false;
  kit.login((login) => {
    if (isAnswered) return;
    isAnswered = true;
    if (login) takeOver(login);
    else {
      sendButton(IndexGlobal.buttonId.b3);
      tellPlayer('登录失败，请刷新页面重试');
    }
  });
  kit.jmSwitchCall = jmSwitchCall;
}

function takeOver(login: KitLogin): void {
  const { Params, Funs } = IndexGlobal;
  const queryId = (key: string) => getQueryVariable(key) || 0;
  Params.app_id = login.app_id ?? 0;
  Params.cps_id = login.channel_id ?? 0;
  Params.server_id = queryId('server_id');
  Params.area_id = queryId('area_id');
  Params.role_id = queryId('role_id');
  Params.login_area_id = Number.parseInt(getQueryVariable('login_area_id') || '', 10);
  Params.login_server_id = Number.parseInt(getQueryVariable('login_server_id') || '', 10);
  Params.focus = login.focus;
  storage.set('user_id', queryId('user_id'));
  keepDeviceAndChannel(login);
  handleCpuName(login.cpu_name);
  Funs.changeParams(login);
  Params.loading_img = login.loading_img || '8_3';
  sendButton(IndexGlobal.buttonId.b2);

  const server_id = Number(Params.login_server_id) || Params.server_id;
  const area_id = Number(Params.login_area_id) || Params.area_id || 0;
  storage.set('server_id', server_id);
  storage.set('area_id', area_id);
  if (Number(login.channel_id) === MIRROR_CHANNEL) IndexGlobal.httpUri = IndexGlobal.httpUri.replace('8185', '9185');
  if (login.pfgame_conf) keepGameSettings(login.pfgame_conf);

  const { token, user_id, uuid, sys_ver, phone_model } = Params;
  logInToWebService({
    channel_id: login.channel_id,
    token,
    server_id,
    area_id,
    user_id,
    uuid,
    sys_ver,
    phone_model,
    role_id: Params.role_id || 0,
    auto_create: login.pfgame_conf?.hide_create_role || 0,
  });
}

function keepDeviceAndChannel(login: KitLogin): void {
  const { ext = {} } = login;
  storage.set('cps_id', login.channel_id ?? 0);
  storage.set('sdk_uuid', login.uuid ?? '');
  storage.set('sdk_channel_name', ext?.channel_name ?? '');
  if (login.platform) storage.set('platform', login.platform);
  storage.set('sdk_notch_height', login.notch_height ?? 0);
  storage.set('sdk_bottom_height', login.bottom_height ?? 0);
  page.sdk_ActBtnIconLink = ext?.btn_img ?? '';
  page.billing_point = ext?.billing_point ?? '';
  page.phone_model = login.phone_model;
  page.cps_id = login.channel_id;
  page.sdk_openPrivacyAgreement = login.show_agreement_in_game || 0;
  if (ext?.channel_name === 'vesk') page.SDK_On_Game_veskNews_state = ext.veskNews;
  page.SDK_Show_RedBag = ext?.channel_name === 'qq';
  if (ext?.isHideSubscribe) page.SDK_Hide_Act_Focus = true;
}

function keepGameSettings(given: NonNullable<KitLogin['pfgame_conf']>): void {
  if (given.check_word_url) storage.set('check_word_url', given.check_word_url);
  for (const [member, key] of Object.entries(GAME_SETTINGS)) {
    storage.set(key, given[member as keyof typeof GAME_SETTINGS] || 0);
  }
}

type LoginFields = Record<string, string | number | undefined>;

let accepted: LoginFields = {};

/** Asks anew who the account is on the server, for one whose role the service has made without the page's knowing. */
export function logInAgain(done: () => void): void {
  logInToWebService(accepted, done);
}

function logInToWebService(data: LoginFields, done: () => void = gameRun): void {
  const { b4, b5 } = IndexGlobal.buttonId;
  const isAnswered = sayWhenSlow();
  const end = (text: string) => {
    isAnswered();
    tellPlayer(text);
  };
  let retries = 0;
  const callFail = () => {
    sendButton(b5);
    if (retries++ < MOST_RETRIES) setTimeout(ask, RETRY_MS);
    else end('无法连接服务器，请检查网络后刷新页面');
  };
  const callSuccess = (text: string) => {
    const reply = readReply(text);
    if (!reply) {
      callFail();
    } else if (Number(reply.code) === SUCCESS) {
      sendButton(b4);
      storage.set('acc_token', text);
      storage.set('loginParam', text);
      IndexGlobal.Funs.changeParams(reply);
      accepted = data;
      isAnswered();
      done();
    } else {
      if (reply.msg) sendButton(b5);
      end(reply.msg || '登录失败，请刷新页面重试');
    }
  };
  const ask = () => ajax({ url: `${IndexGlobal.httpUri}/kq/login`, data, callSuccess, callFail });
  ask();
}

function readReply(text: string): { code?: number; msg?: string } | null {
  try {
    return JSON.parse(text);
  } catch {
    console.warn('the reply of /kq/login is no JSON');
    return null;
  }
}

/** Sets `lowCpuModel` by whether the processor is on the low-end list, which is fetched once a minute at most. */
export function handleCpuName(name?: string): void {
  if (!name) return;
  ajax({
    url: `${IndexGlobal.cpuTxt}?v=${Math.floor(Date.now() / 60_000)}`,
    callSuccess(list) {
      IndexGlobal.lowCpuModel = list.split('|').includes(name);
      console.log('lowCpuModel:', IndexGlobal.lowCpuModel);
    },
  });
}
