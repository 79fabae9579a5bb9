import { page, pageAddress } from './page';

/** A host that answers on a plain and on a secure address. */
export interface AddressPair {
  plain: string;
  secure: string;
}

export interface Edition {
  webService: AddressPair;
  /** Without the path of the report endpoint. Where there is none, nothing is reported. */
  reportHost?: AddressPair;
}

/** What differs from one deployment to the next. A host gives it in "settings.js", beside the page. */
export interface Settings extends Edition {
  /** "DEV" turns on development logging and the test configuration files. */
  mode: 'Product' | 'DEV';
  showLog: boolean;
  /** Holds the resource folders "/Res2" and its test siblings, and "/cpu_name.txt". */
  resourceHost: string;
  platformHost: string;
  /** The divine-domain edition, chosen by the query key `shenYu`. */
  shenYu?: Edition;
  /** The partner edition, chosen by the query key `orrin`. */
  orrin?: Edition;
  /** Scripts that run before the login, in this order: the platform kit and the bridges of the app shells. */
  platformScripts: string[];
  /** The game-server hosts that a login link may name, "*.example.com" for all of a domain; any when absent. */
  allowedGameHosts?: string[];
  /** The game's ids on the platform. A platform kit or a shell may give others. */
  ids?: { game_id?: number; channel_id?: number; cps_id?: number; wechatAppId?: string; midasAppId?: string };
  /** The title image of the iOS shell. */
  LogoResPath?: string;
}

/** The page's origin and path, up to its last "/". */
export function pageFolder(): string {
  const { origin, pathname } = pageAddress();
  return origin + pathname.slice(0, pathname.lastIndexOf('/'));
}

/** All paths begin with "/", so an address of the settings may not end with one. */
function withoutClosingSlash(_key: string, value: unknown): unknown {
  return typeof value === 'string' && /.\/$/.test(value) ? value.replace(/\/+$/, '') : value;
}

/** The deployment's settings; whatever it leaves out is looked for where the page itself lies. */
export function settings(): Settings {
  const { origin } = pageAddress();
  const here = { plain: origin, secure: origin };
  const own: Partial<Settings> = JSON.parse(JSON.stringify(page.ClientSettings ?? {}), withoutClosingSlash);
  return {
    mode: 'Product',
    showLog: false,
    webService: here,
    resourceHost: pageFolder(),
    platformHost: origin,
    platformScripts: [],
    ...own,
  };
}
