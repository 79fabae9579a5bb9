import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { ajax } from './download';
import { page, pageAddress } from './page';
import { getAllUrlParams, getQueryVariable } from './query';
import { settings } from './settings';

/** Ids come as numbers from some platforms and as texts from others. */
type Id = number | string;

const DEFAULT_CHANNEL = 26;

/** The platform parameters of this visit. */
const PARAMS = {
  app_id: 0 as Id,
  /** The distribution channel. */
  cps_id: 0 as Id,
  token: '',
  open_id: 0 as Id,
  server_id: 0 as Id,
  login_area_id: 0,
  login_server_id: 0,
  uuid: '',
  sys_ver: '',
  phone_model: '',
  account_id: 0 as Id,
  user_id: 0 as Id,
  role_id: 0 as Id,
  sign: '',
  timestamp: 0,
  /** The game server's plain and secure address, joined by "|". */
  ip: '',
  leftPlayTime: 0,
  bindPhoneState: 0,
  bind_phone: 0,
  /** 0 no identity bound, 1 under 18, 2 adult. */
  realNameState: 2,
  realNameSwitch: 0,
  fcmSwitch: 0,
  guestSwitch: 0,
  onLineTimeSwitch: 0,
  paySwitch: 0,
  loading_img: '8_3',
};

export type Params = typeof PARAMS & { focus?: number | boolean; area_id?: Id; urlParams?: string };

/** The page globals: platform parameters, page state, the page's addresses and its functions. */
export const IndexGlobal = {
  mode: 'Product' as 'Product' | 'DEV',
  Config: { pingTaiUrl: '', pingTaiUrl2: '' },
  /** The web service, plain or secure as the page is. */
  httpUri: '',
  reportUri: '',
  cpuTxt: '',
  lowCpuModel: undefined as boolean | undefined,
  loadEngineEnd: false,
  isStartGame: false,
  isSwitchAct: false,
  isGameView: false,
  mainSceneInited: false,
  isStartClicked: false,
  canStartGame: true,
  Params: PARAMS as Params,
  Funs: { ajax, getParams, getQueryVariable, getAllUrlParams, changeParams, openMp },
  /** The page has no toast of its own; the name stays for the platforms' scripts. */
  Toast: { show(_message: string, _duration?: number): void {} },
  buttonId: {
    /** The page is shown. */
    b1: 60000,
    /** The kit's parameters were taken over. */
    b2: 60010,
    /** The kit's parameters were not available. */
    b3: 60011,
    /** The web-service login succeeded. */
    b4: 60020,
    /** The web-service login failed. */
    b5: 60021,
    /** The engine script has loaded. */
    b6: 60030,
    /** The project script, the first scene and the assets are ready. */
    b10: 60035,
    /** The first scene runs. */
    b7: 60040,
    /** The entry component exists. */
    b8: 60050,
    /** The entry component does not exist. */
    b9: 60051,
  },
  getUrlParams,
  sendButton,
};

/** Chooses the page's addresses; `GlobalConfig` must be ready. */
export function initIndexGlobal(): void {
  const { mode, platformHost, resourceHost } = settings();
  const isPlain = pageAddress().protocol === 'http:';
  IndexGlobal.mode = mode;
  IndexGlobal.Config = { pingTaiUrl: platformHost, pingTaiUrl2: platformHost };
  IndexGlobal.httpUri = isPlain ? GlobalConfig.httpUri : GlobalConfig.httpsUri;
  IndexGlobal.reportUri = isPlain ? GlobalConfig.BuryingpointUrl : GlobalConfig.BuryingpointUrls;
  IndexGlobal.cpuTxt = `${resourceHost}/cpu_name.txt`;
}

function getParams(): Params {
  return IndexGlobal.Params;
}

/** Copies those members of the record that `Params` already has. */
function changeParams(record?: object | null): void {
  for (const [key, value] of Object.entries(record ?? {})) {
    if (Object.hasOwn(IndexGlobal.Params, key)) Object.assign(IndexGlobal.Params, { [key]: value });
  }
}

function openMp(): void {
  page.KQSDK?.focus?.();
}

export function getUrlParams(): string {
  return IndexGlobal.Params.urlParams ?? '';
}

let reportIndex = 0;

export function getReportIndex(): number {
  return ++reportIndex;
}

/** Sends one page report point. */
export function sendButton(id: number): void {
  sendPoints([{ id, time: Date.now() }]);
}

/** Sends report points in one record. Nobody waits for a report, so whatever goes wrong with it is ignored. */
export function sendPoints(data: readonly { id: number; time: number }[]): void {
  if (!IndexGlobal.reportUri) return;
  const { uuid, cps_id } = IndexGlobal.Params;
  const record = { uuid, cps_id: Number(cps_id) || DEFAULT_CHANNEL, data, index: getReportIndex() };
  const base64 = btoa(String.fromCharCode(...new TextEncoder().encode(JSON.stringify(record))));
  try {
    ajax({ url: `${IndexGlobal.reportUri}?data=${base64}`, contentType: 'text/plain;charset=UTF-8' });
  } catch {
    // The report address is no address.
  }
}
